import type { Declaration, MediaQuery, Function as PictureCall, Rule, TokenOrValue } from "lightningcss";
import { isPictureName } from "#assets/pictures/catalogue.ts";
import { type Density, pictureFile } from "#assets/pictures/files.ts";
import type { SheetVisitor } from "./sheet-visitors.ts";

const denseTablet: MediaQuery = {
  mediaType: "all",
  condition: { type: "feature", value: { type: "boolean", name: "--dense-tablet" } },
};

/**
 * `background-image: picture("btn-big")` shows the picture's standard file, and on dense tablets the finer one.
 * The build makes both files.
 */
export function pictures(): SheetVisitor {
  return {
    Rule: {
      style({ value }) {
        const declarations = value.declarations?.declarations?.flatMap(finerPicture) ?? [];
        if (declarations.length === 0) return;
        const finer: Rule = {
          type: "media",
          value: {
            loc: value.loc,
            query: { mediaQueries: [denseTablet] },
            rules: [
              { type: "nested-declarations", value: { loc: value.loc, declarations: { declarations } } },
            ],
          },
        };
        return { type: "style", value: { ...value, rules: [finer, ...(value.rules ?? [])] } };
      },
    },
    Function: {
      picture: (call) => address(call, 2),
      "finer-picture": (call) => address(call, 4),
    },
  };
}

/** The same declaration for the finer file, if it shows pictures that have one. */
function finerPicture(declaration: Declaration): Declaration[] {
  if (declaration.property !== "unparsed") return [];
  const { propertyId, value } = declaration.value;
  let hasFiner = false;
  const finer = value.map((token): TokenOrValue => {
    if (token.type !== "function" || token.value.name !== "picture") return token;
    if (propertyId.property === "background") {
      throw new Error("Name a picture in background-image: in background, it would reset the other values");
    }
    const name = nameIn(token.value);
    hasFiner ||= pictureFile(name, 2) !== pictureFile(name, 4);
    return { type: "function", value: { ...token.value, name: "finer-picture" } };
  });
  return hasFiner ? [{ property: "unparsed", value: { propertyId, value: finer } }] : [];
}

const address = (call: PictureCall, density: Density) => ({
  raw: `url("${pictureFile(nameIn(call), density)}")`,
});

function nameIn({ arguments: [name] }: PictureCall) {
  const text = name?.type === "token" && name.value.type === "string" ? name.value.value : "";
  if (!isPictureName(text)) throw new Error(`There is no picture "${text}"`);
  return text;
}
