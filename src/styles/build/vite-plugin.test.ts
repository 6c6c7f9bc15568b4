/*
 * Builds a tiny app in a temporary folder with the `sheets` plugin and reads the CSS from the
 * result, which stays in memory. Two sheets compose the same base, and one of them comes with a
 * script that is imported dynamically, so the order of the rules is tested across a lazy load.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { expect, it, onTestFinished } from "vitest";
import { sheets } from "./vite-plugin.ts";

it("brings each rule once, and a base before all that builds on it, however late its screen loads", async () => {
  const folder = mkdtempSync(join(tmpdir(), "app-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const files = {
    "base.module.css": ".base { color: red }",
    "first.module.css": `.first { composes: base from "./base.module.css"; color: blue }`,
    "late.module.css": `.late { composes: base from "./base.module.css"; color: green }`,
    "late.js": `import late from "./late.module.css"; import base from "./base.module.css"; console.log(late, base)`,
    "main.js": `import first from "./first.module.css"; console.log(first); import("./late.js")`,
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);

  const result = await build({
    root: folder,
    configFile: false,
    logLevel: "error",
    mode: "production",
    plugins: [sheets()],
    build: { write: false, rolldownOptions: { input: join(folder, "main.js") } },
  });

  // `build` can also give other shapes than one result. Those become an empty list, on which the
  // length check below fails.
  const output = "output" in result ? result.output : [];
  const css = output.flatMap((file) =>
    file.type === "asset" && file.fileName.endsWith(".css") ? file.source : [],
  );
  expect(css).toHaveLength(1);
  // The pattern takes a class name up to its first underscore, so `.base_x` counts as `.base`. A
  // second copy of the base would add a fourth entry, and a late one would change the order.
  expect(String(css[0]).match(/\.[a-z]+(?=_)/g)).toEqual([".base", ".first", ".late"]);
});
