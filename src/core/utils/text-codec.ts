/**
 * Turns any text into letters, digits, "-" and "_", and back. An address stays readable and hardly grows, so
 * it can name the file that keeps its picture.
 */
export const encodeText = (text: string) =>
  encodeURIComponent(text)
    .replace(/[_.!~*'()]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll("%", "_");

export const decodeText = (text: string) => decodeURIComponent(text.replaceAll("_", "%"));
