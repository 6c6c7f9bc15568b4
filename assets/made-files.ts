/**
 * Files that are made from others and then kept, most of them in `.cache`. Several builds, tests and servers may be at work
 * on them at once, and some may have begun before the sources changed.
 */
import { randomUUID } from "node:crypto";
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { dirname, join } from "node:path";

/** Whoever has used a file has done with it by then. */
const DAY_MS = 24 * 60 * 60 * 1000;

/** A reader never meets a file that is half written, even when several make it at once. */
export function saveFile(file: string, content: string | Uint8Array) {
  // An untouched file spares the compiler and the editor a second look.
  if (existsSync(file) && readFileSync(file).equals(Buffer.from(content))) return;
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${randomUUID()}`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}

/** Claims a file or a folder for a day, in which nobody removes it. False for one that isn't there. */
export function claim(path: string) {
  const now = new Date();
  try {
    utimesSync(path, now, now);
    return true;
  } catch {
    return false;
  }
}

/** Removes those files and folders in a folder that are out of date, but none that somebody may still be using. */
export function removeOutdated(folder: string, isOutdated: (name: string) => boolean) {
  for (const name of readdirSync(folder).filter(isOutdated)) {
    const path = join(folder, name);
    try {
      if (Date.now() - statSync(path).mtimeMs > DAY_MS) rmSync(path, { recursive: true });
    } catch {
      // Somebody else has it open, or has just removed it.
    }
  }
}
