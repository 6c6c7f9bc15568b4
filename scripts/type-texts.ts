/** Tells the compiler the English texts word by word, so that it knows each key, placeholder and piece of markup. */
import { readFileSync, writeFileSync } from "node:fs";

const table = new URL("../assets/texts/en.json", import.meta.url);
const types = new URL("../assets/texts/en.d.json.ts", import.meta.url);

writeFileSync(types, `declare const texts: ${readFileSync(table, "utf8").trim()};\nexport default texts;\n`);
