import { isPictureName } from "#assets/pictures/catalogue.ts";
import { type Density, pictureFile } from "#assets/pictures/files.ts";

const declaration = /([\w-]+):([^:;{}]*\bpicture\([^;{}]*)(;|(?=\}))/g;
const pictureCall = /\bpicture\("?([^")]*)"?\)/g;

/**
 * `background-image: picture("btn-big")` shows the picture's standard file, and on dense tablets the finer one.
 * The build makes both files.
 */
export const withPictures = (css: string) =>
  css.replace(declaration, (_, property: string, value: string) => {
    if (property === "background") {
      throw new Error("Name a picture in background-image: in background, it would reset the other values");
    }
    const standard = `${property}:${withAddresses(value, 2)};`;
    const finer = `${property}:${withAddresses(value, 4)};`;
    return finer === standard ? standard : `${standard} @media (--dense-tablet) { ${finer} }`;
  });

const withAddresses = (value: string, density: Density) =>
  value.replace(pictureCall, (_, name: string) => {
    if (!isPictureName(name)) throw new Error(`There is no picture "${name}"`);
    return `url("${pictureFile(name, density)}")`;
  });
