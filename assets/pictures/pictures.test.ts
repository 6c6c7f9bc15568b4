/*
 * Checks the pictures at three stages: the SVG text of every recipe, the pixel size of files drawn
 * to disk, and the code that pictureUrl calls are turned into. The size tests really paint a
 * picture when its file is not there yet, so they can take much longer than the others.
 */
import sharp from "sharp";
import { describe, expect, it } from "vitest";
import { catalogue, pictureNames } from "./catalogue.ts";
import { svgOf } from "./drawing/svg.ts";
import { drawPicture, pictureFile, placeOnDisk } from "./files.ts";
import { withFiles } from "./vite-plugin.ts";

it("every recipe gives a drawing that carries all it refers to", () => {
  for (const name of pictureNames()) {
    const svg = svgOf(catalogue[name]);
    const defined = new Set([...svg.matchAll(/ id="([^"]+)"/g)].map(([, id]) => id));
    // Finds references to an id, in url(#…) or href="#…", that the same SVG does not define.
    const missing = [...svg.matchAll(/(?:url\(|href=")#([^")]+)/g)].filter(([, id]) => !defined.has(id));
    // The name is part of the comparison so that a failure tells which picture it was. NaN in the
    // text betrays a size or position that was calculated from a missing number.
    expect([name, missing.map(([reference]) => reference), svg.includes("NaN")]).toEqual([name, [], false]);
  }
});

describe("files", () => {
  it.each([
    ["btn-micro-add", 2, { width: 40, height: 80 }],
    ["btn-micro-add", 4, { width: 80, height: 160 }],
    // One file serves every screen, and the longest film still fits into one.
    ["special-deal-btn-shine", 2, { width: 264, height: 1800 }],
    ["spin-off-winner-animation", 4, { width: 108, height: 60 * 234 }],
  ] as const)("%s@%ix has the pixels that it is shown with", async (name, density, size) => {
    await drawPicture(name);
    const { width, height } = await sharp(placeOnDisk(pictureFile(name, density))).metadata();
    expect({ width, height }).toEqual(size);
  });
});

describe("pictureUrl in a component", () => {
  it("gets the files of the pictures that it can mean", () => {
    expect(withFiles('pictureUrl("coin")', false)).toMatch(
      /^pictureUrl\(\{ "coin": \[".*coin@2x.webp", ".*coin@4x.webp"\] \}, "coin"\)$/,
    );
    expect(withFiles(`pictureUrl(\`big-win-text-\${code}\`)`, false)).toMatch(
      /"big-win-text-en": .*"big-win-text-de": /,
    );
  });

  // The first name fits no picture, as the whole name has to match. The second is a bare variable,
  // from which no name can be read at build time.
  it.each(['pictureUrl("coinn")', "pictureUrl(name)"])("fails the build when it names none: %s", (code) => {
    expect(() => withFiles(code, false)).toThrow("needs the name of a picture");
  });
});
