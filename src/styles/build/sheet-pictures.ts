import { catalogue, isPictureName } from "#assets/pictures/catalogue.ts";
import { pictureFile } from "#assets/pictures/files.ts";

const declaration = /([\w-]+):([^:;{}]*\bpicture\([^;{}]*)(;|(?=\}))/g;
const pictureCall = /\bpicture\("?([^")]*)"?\)/g;

/**
 * `background-image: picture("btn-big")` shows the picture's standard file, and on dense tablets the finer one.
 * Both stand as "picture:btn-big@2x" until somebody wants to see them. WebKit on Linux squeezes a whole picture into an
 * element that moves, unless the picture has company: "none" will do.
 */
export const withPictures = (css: string) =>
  css.replace(declaration, (_, property: string, value: string) => {
    if (property === "background") {
      throw new Error("Name a picture in background-image: in background, it would reset the other values");
    }
    let hasFiner = false;
    let standard = value.replace(pictureCall, (_, name: string) => {
      if (!isPictureName(name)) throw new Error(`There is no picture "${name}"`);
      hasFiner ||= !catalogue[name].oneFile;
      return `url("picture:${name}@2x")`;
    });
    if (property === "background-image" && !standard.includes(",")) standard += ",none";
    if (!hasFiner) return `${property}:${standard};`;
    return `${property}:${standard}; @media (--dense-tablet) { ${property}:${standard.replaceAll("@2x", "@4x")}; }`;
  });

/** The rules with the pictures' files. To address a file, its picture has to be sketched, which takes a moment. */
export const withPictureFiles = (css: string) =>
  css.replace(/picture:([^@]+)@([24])x/g, (address, name: string, density: string) =>
    isPictureName(name) ? pictureFile(name, density === "4" ? 4 : 2) : address,
  );
