/*
 * Checks the clean-up against four files: one is still wanted, one is old and unused, one is old
 * but newly claimed, and one is fresh.
 */
import { mkdtempSync, readdirSync, rmSync, utimesSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, it, onTestFinished } from "vitest";
import { claim, removeOutdated, saveFile } from "./made-files.ts";

it("removes what is out of date, but nothing that somebody may still be making or using", () => {
  const folder = mkdtempSync(join(tmpdir(), "made-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // Two days is past the one-day limit in removeOutdated, so age alone protects none of these
  // three.
  const longAgo = new Date(Date.now() - 48 * 60 * 60 * 1000);
  const place = (name: string) => join(folder, name);
  for (const name of ["current", "forgotten", "in use"]) {
    saveFile(place(name), name);
    utimesSync(place(name), longAgo, longAgo);
  }
  saveFile(place("just made"), "by a newer version");
  // Claiming sets the file's time to now, so it has to come after the ageing above.
  expect(claim(place("in use"))).toBe(true);

  removeOutdated(folder, (name) => name !== "current");
  expect(readdirSync(folder).sort()).toEqual(["current", "in use", "just made"]);
  // The file is gone by now, so setting its time throws and claim answers false.
  expect(claim(place("forgotten"))).toBe(false);
});
