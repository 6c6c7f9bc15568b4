/**
 * Draws what the game shows. No browser lets a page take a picture of itself, but it draws a page's copy as it draws
 * any picture: as long as the game comes from the app's own address, and all that the copy needs is in it.
 */
import { wait } from "#core/time/wait.ts";
import { toDataUrl } from "#core/utils/data-url.ts";
import { slotFrame } from "#game/bridge/slot-frame.ts";

export async function drawGame(gamePictureUrl?: string | null): Promise<HTMLCanvasElement | ImageBitmap> {
  try {
    return await drawFrame();
  } catch (error) {
    if (!gamePictureUrl) throw error;
    return createImageBitmap(await fetchFile(gamePictureUrl));
  }
}

const READING_MS = 300;
const MOST_DRAWINGS = 5;

async function drawFrame() {
  const frame = slotFrame();
  const page = frame?.contentDocument;
  if (!page) throw new Error("The game's frame can't be seen from here");

  const { clientWidth: width, clientHeight: height } = frame;
  const image = new Image();
  image.src = await copyPage(page, width, height);
  await image.decode();
  const canvas = document.createElement("canvas");
  const scale = Math.min(2, window.devicePixelRatio);
  canvas.width = width * scale;
  canvas.height = height * scale;
  const draw = async () => {
    const enlarged = await enlarge(image, canvas.width, canvas.height);
    canvas.getContext("2d")?.drawImage(enlarged, 0, 0, canvas.width, canvas.height);
    // A browser that takes the copy for foreign lets nobody read the canvas, and says so here.
    return canvas.toDataURL("image/jpeg");
  };
  // Safari reads the copy's pictures only while it draws it, and leaves out what isn't there yet.
  let drawn = await draw();
  for (let tries = MOST_DRAWINGS; tries > 0; tries--) {
    await wait(READING_MS);
    const before = drawn;
    drawn = await draw();
    if (drawn === before) break;
  }
  return canvas;
}

/** Safari misplaces the copy's shadows when it is the canvas that enlarges it. Chromium lets nobody read such a bitmap. */
const enlarge = (image: HTMLImageElement, resizeWidth: number, resizeHeight: number) =>
  navigator.vendor.startsWith("Apple") ? createImageBitmap(image, { resizeWidth, resizeHeight }) : image;

async function copyPage(page: Document, width: number, height: number) {
  const copy = page.documentElement.cloneNode(true) as HTMLElement;
  holdStill(page, copy);
  for (const idle of copy.querySelectorAll("script, audio, video, iframe, link, title")) idle.remove();
  const markup = new XMLSerializer().serializeToString(copy);
  const content = await bringFilesAlong(markup, page.baseURI);
  const pictureOf = (inner: string) => {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${inner}</svg>`;
    return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  };
  const picture = pictureOf(`<foreignObject width="100%" height="100%">${content}</foreignObject>`);
  // Firefox, which names no vendor, enlarges `vw` and `vh` twice, but not in a picture within the picture.
  return navigator.vendor ? picture : pictureOf(`<image width="100%" height="100%" href="${picture}"/>`);
}

const MOVED = ["opacity", "transform", "translate", "scale", "rotate"];

/** Movements aren't copied: what moves, or has moved, gets the place that it has right now. */
function holdStill(page: Document, copy: HTMLElement) {
  const view = page.defaultView;
  if (!view) return;
  const originals = [...page.querySelectorAll("*")];
  const copies = [copy, ...copy.querySelectorAll<HTMLElement>("*")];
  for (const { effect } of page.getAnimations()) {
    if (!(effect instanceof view.KeyframeEffect) || !effect.target || effect.pseudoElement) continue;
    const look = view.getComputedStyle(effect.target);
    const still = copies[originals.indexOf(effect.target)]?.style;
    for (const name of MOVED) still?.setProperty(name, look.getPropertyValue(name));
    still?.setProperty("animation", "none");
  }
}

/** In style attributes the quotes are escaped. */
const FILE = /url\((?:"|'|&quot;)?(?!data:)([^"')&]+)(?:"|'|&quot;)?\)/g;

async function bringFilesAlong(markup: string, baseUrl: string) {
  const addresses = new Set([...markup.matchAll(FILE)].map(([, address = ""]) => address));
  const files = new Map<string, string>();
  await Promise.all(
    [...addresses].map(async (address) => {
      files.set(address, await toDataUrl(await fetchFile(new URL(address, baseUrl).href)));
    }),
  );
  return markup.replace(FILE, (_, address: string) => `url(${files.get(address)})`);
}

async function fetchFile(url: string) {
  const response = await fetch(url);
  if (!response.ok) throw new Error(`A picture of the game can't be read: ${response.status}`);
  return response.blob();
}
