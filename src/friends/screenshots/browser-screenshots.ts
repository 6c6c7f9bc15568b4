/** Screenshots in the browser, which keeps them in a store of its own: each as it was taken, and small for lists. */
import { drawGame } from "./camera/draw-game.ts";
import type { ScreenshotSize } from "./screenshot-plugin.ts";

/** In pixels. */
const WIDTHS: Record<ScreenshotSize, number> = { small: 320, full: 1136 };
const SIZES: readonly ScreenshotSize[] = ["small", "full"];

const openStore = () => caches.open("SCREENSHOTS");
/** Nobody asks the server for it. */
const addressOf = (imageName: string, size: ScreenshotSize) =>
  `/screenshots/${size}/${encodeURIComponent(imageName)}`;

export async function saveScreenshot(gamePictureUrl?: string | null) {
  const picture = await drawGame(gamePictureUrl);
  const imageName = `${crypto.randomUUID()}.jpg`;
  const store = await openStore();
  for (const size of SIZES) {
    const file = await compress(picture, Math.min(WIDTHS[size], picture.width));
    await store.put(addressOf(imageName, size), new Response(file));
  }
  return imageName;
}

async function compress(picture: CanvasImageSource & { width: number; height: number }, width: number) {
  const canvas = document.createElement("canvas");
  canvas.width = width;
  canvas.height = Math.round((width * picture.height) / picture.width);
  canvas.getContext("2d")?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (file) => (file ? resolve(file) : reject(new Error("The screenshot can't be compressed"))),
      "image/jpeg",
      0.85,
    ),
  );
}

export async function deleteScreenshot(imageName: string) {
  const store = await openStore();
  for (const size of SIZES) await store.delete(addressOf(imageName, size));
}

/** Nothing for one that the browser has thrown away. */
export async function readScreenshot(imageName: string, size: ScreenshotSize) {
  const file = await (await openStore()).match(addressOf(imageName, size));
  return file?.blob();
}
