/** Settles when the text is on the system's clipboard. Rejects when the browser doesn't let it in. */
export async function writeToClipboard(text: string) {
  await navigator.clipboard.writeText(text);
}
