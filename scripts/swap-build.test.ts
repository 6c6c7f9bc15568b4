/*
 * Runs real builds of a tiny page in a temporary folder and reads from the output which versions
 * are there. Each build writes its version into the script, so that the page's script and all
 * files in the assets folder can be told apart. The builds share one output folder, and their
 * order matters: each expectation depends on what the builds before have left.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { expect, it, onTestFinished } from "vitest";
import { swapBuild } from "./swap-build.ts";

it("keeps what the last build had until the next, and lets two make theirs at the same time", async () => {
  const root = mkdtempSync(join(tmpdir(), "build-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  writeFileSync(join(root, "index.html"), '<script type="module" src="/main.js"></script>');
  writeFileSync(join(root, "main.js"), "console.log(VERSION)");
  const make = (version: string) =>
    build({
      root,
      configFile: false,
      logLevel: "silent",
      define: { VERSION: JSON.stringify(version) },
      build: { modulePreload: false },
      plugins: [swapBuild()],
    });
  const read = (path: string) => readFileSync(join(root, "dist", path), "utf8");
  // The dot stands for the quotation mark, whichever kind the build writes: log("two") gives two.
  const versionIn = (script = "") => /log\(.(\w+)/.exec(read(script))?.[1];
  const versions = () => readdirSync(join(root, "dist/assets")).map((name) => versionIn(`assets/${name}`));
  const shown = () => versionIn(/assets\/[^"]+/.exec(read("index.html"))?.[0]);

  await make("one");
  await make("two");
  expect([shown(), ...versions().sort()]).toEqual(["two", "one", "two"]);
  await make("three");
  // Version one goes only now, two builds after its own.
  expect([shown(), ...versions().sort()]).toEqual(["three", "three", "two"]);
  // Either may finish last and own the page, but the scripts of both have to stay.
  await Promise.all([make("four"), make("five")]);
  expect(["four", "five"]).toContain(shown());
  expect(versions()).toEqual(expect.arrayContaining(["four", "five"]));
  expect(readdirSync(join(root, "dist")).sort()).toEqual(["assets", "index.html"]);
});
