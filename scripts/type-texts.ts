/** Tells the compiler the English texts word by word, so that it knows each key, placeholder and piece of markup. */
import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import { saveFile } from "../assets/made-files.ts";

const table = new URL("../assets/texts/en.json", import.meta.url);
const types = fileURLToPath(new URL("../assets/texts/en.d.json.ts", import.meta.url));

saveFile(types, `declare const texts: ${readFileSync(table, "utf8").trim()};\nexport default texts;\n`);
