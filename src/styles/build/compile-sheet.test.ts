/*
 * Compiles small sheets written to a temporary folder, and checks their class maps, rules and
 * error messages. The folder's name is new in each run and goes into the hash of the class names,
 * so the tests strip the hash or match any four characters.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, it } from "vitest";
import { compileSheet } from "./compile-sheet.ts";

const folder = mkdtempSync(join(tmpdir(), "sheets-"));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * A sheet has to be written before another one composes from it, as compiling reads the base from
 * disk.
 */
function sheet(name: string, text: string) {
  const file = join(folder, `${name}.module.css`);
  writeFileSync(file, text);
  return compileSheet(file);
}

/** The rules on one line, with class names as they were written. */
const plain = (css: string) => css.replace(/\b[\w-]+?_([\w-]+)_\w{4}\b/g, "$1").replace(/\s+/g, " ");

it("gives a key the classes of its whole chain, over several sheets", () => {
  sheet("small", ".ps-small {} .small { composes: ps-small } .small-loading { composes: small }");
  const big = sheet(
    "big",
    `.big { composes: small from "./small.module.css" }
     .big-loading { composes: big; composes: small-loading from "./small.module.css" }`,
  );
  // Each base is followed by its own bases, in the order of the composes lines. "small-loading"
  // brings "small" and "ps-small" again, but only their first place counts.
  expect(big.classes["big-loading"]?.replace(/_\w{4}\b/g, "").split(" ")).toEqual([
    "big_big-loading",
    "big_big",
    "small_small",
    "small_ps-small",
    "small_small-loading",
  ]);
  expect(big.basedOn).toEqual([join(folder, "small.module.css")]);
  expect(() => sheet("slip", `.slip { composes: smal from "./small.module.css" }`)).toThrow('no "smal"');
  expect(() => sheet("word", ".default {} .b { composes: default }")).toThrow('"ps-" base');
});

it("lets sizes follow the layout, and keeps hairlines and screen sizes", () => {
  const { css } = sheet(
    "sizes",
    `.a { width: 64px; margin: 0 -1px calc(100% - 16px); left: max(64px, env(safe-area-inset-left)); border: 1px solid; --gap: 2px }
     @media (--phone) { .a { width: 40px } }
     @media (--tall-tablet) { .a { width: 96px } }`,
  );
  // Tablet pixels are divided by 32: 64px gives 2rem, 2px gives .0625rem. Lengths of up to 1px
  // stay.
  for (const declaration of [
    "width: 2rem",
    "margin: 0 -1px calc(100% - .5rem)",
    "left: max(2rem, env(safe-area-inset-left))",
    "border: 1px solid",
    "--gap: .0625rem",
  ]) {
    // The semicolon makes sure that the value ends there.
    expect(css).toContain(`${declaration};`);
  }
  // Inside the phone rule the divisor is 16, so 40px gives 2.5rem, while the query keeps its
  // pixels.
  expect(plain(css)).toContain(
    "@media not screen and (width >= 960px) and (height >= 550px) { .a { width: 2.5rem; } }",
  );
  // Back to 32 after the phone rule: 96px gives 3rem, where a leftover 16 would give 6rem.
  expect(plain(css)).toContain("(height >= 640px) { .a { width: 3rem; } }");
});

it("shares the common movements and keeps a sheet's own apart", () => {
  const { css } = sheet(
    "moving",
    ".a { animation: rotate 1s, bounce 1s } @keyframes bounce { to { top: 0 } }",
  );
  // The \1 demands that the keyframes bear the very name that the animation uses; "rotate" stays
  // bare.
  expect(css).toMatch(/animation: 1s rotate, 1s (moving_bounce_\w{4});[\s\S]*@keyframes \1 /);
  expect(() => sheet("clash", "@keyframes rotate { to { top: 0 } }")).toThrow("shared movement");
});

it("shows the finer file of a picture on dense tablets only", () => {
  const { css } = sheet("shown", `.a { background-image: picture("btn-big"); &:active { top: 0 } }`);
  // The order matters: the standard file comes first, and the finer one only inside the media
  // rule.
  expect(css.match(/@media.*|btn-big@.x/g)).toEqual([
    "btn-big@2x",
    "@media screen and (width >= 960px) and (height >= 550px) and (resolution >= 1.4x) {",
    "btn-big@4x",
  ]);
  // The message must name the sheet too, which readRules puts in front of the error.
  expect(() => sheet("missing", `.a { background-image: picture("btn-bug") }`)).toThrow(
    /missing\.module\.css: .*no picture "btn-bug"/,
  );
  expect(() => sheet("shorthand", `.a { background: picture("btn-big") 0 0 }`)).toThrow("background-image");
});
