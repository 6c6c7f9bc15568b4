/**
 * Turns each text into another one of letters, digits, "-" and "_". An address stays readable and hardly grows, so it
 * can name the file that keeps its picture.
 */
export const encodeText = (text: string) =>
  encodeURIComponent(text)
    .replace(/[_.!~*'()]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
    .replaceAll("%", "_");
