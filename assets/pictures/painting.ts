// From a drawing to a file: SVG text becomes pixels.

import sharp, { type Sharp } from "sharp";
import { saveFile } from "../made-files.ts";
import { remembered } from "./drawing/remembered.ts";

export const compression = { quality: 90, alphaQuality: 85, smartSubsample: true };

const innerDrawing = /data:image\/svg\+xml;base64,([\w+/=]+)/g;

const paintInnerDrawing = remembered(async (content: string) => {
  const file = await sharp(Buffer.from(content, "base64"), { density: 72 * 16 })
    .png({ compressionLevel: 1 })
    .toBuffer();
  return `data:image/png;base64,${file.toString("base64")}`;
});

/** Drawings within the drawing are painted first, each once for all pictures that show it. */
async function withInnerDrawings(svg: string): Promise<string> {
  const painted = new Map<string, string>();
  for (const [address, content = ""] of svg.matchAll(innerDrawing)) {
    painted.set(address, await paintInnerDrawing(content));
  }
  return svg.replace(innerDrawing, (address) => painted.get(address) ?? address);
}

/** Gives the picture's pixels, `scale` times as many as it is wide and high. */
export async function paint(svg: string, scale: number): Promise<Sharp> {
  const { data, info } = await sharp(Buffer.from(await withInnerDrawings(svg)), {
    density: 72 * scale,
    limitInputPixels: false,
    unlimited: true,
  })
    .raw()
    .toBuffer({ resolveWithObject: true });
  return sharp(data, { raw: info, limitInputPixels: false });
}

export async function save(picture: Sharp, file: string, quality = compression.quality): Promise<void> {
  saveFile(file, await picture.webp({ ...compression, quality }).toBuffer());
}
