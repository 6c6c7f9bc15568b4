/** A phone's files, below a folder of this machine. The shell on the app's page asks for them by their paths. */
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { inflateRawSync } from "node:zlib";

/**
 * The path is relative to the folder given to openPhoneFiles, with slashes between its parts.
 */
export interface PhoneEntry {
  path: string;
  isFile: boolean;
}

export function openPhoneFiles(folder: string) {
  // Joining keeps a path with a leading slash below the folder as well: "/a" becomes "folder/a".
  const at = (path: string) => join(folder, path);
  const entryOf = async (path: string): Promise<PhoneEntry> => ({
    path,
    isFile: (await stat(at(path))).isFile(),
  });
  return {
    async openDirectory(path: string, create = false) {
      // An existing folder is no error here. Without create, a missing one makes entryOf reject.
      if (create) await mkdir(at(path), { recursive: true });
      return entryOf(path);
    },
    async openFile(path: string, create = false) {
      // Appending nothing creates a missing file and leaves the content of an existing one alone;
      // the default flag would empty it.
      if (create) await writeFile(at(path), "", { flag: "a" });
      return entryOf(path);
    },
    list: async (path: string) =>
      Promise.all((await readdir(at(path))).map((name) => entryOf(`${path}/${name}`))),
    measure: async (path: string) => (await stat(at(path))).size,
    read: (path: string) => readFile(at(path), "utf8"),
    write: (path: string, text: string) => writeFile(at(path), text),
    store: (path: string, base64: string) => writeFile(at(path), base64, "base64"),
    async rename(path: string, name: string) {
      // The name replaces the last part of the path, so the file stays in its folder: "a/b.zip"
      // renamed to "c" becomes "a/c".
      const target = `${dirname(path)}/${name}`;
      await rename(at(path), at(target));
      return entryOf(target);
    },
    remove: (path: string) => rm(at(path), { recursive: true }),
    // Expects a flat archive, as no folder but the target is made. Files of the same name are
    // overwritten.
    async unzip(archive: string, target: string) {
      await mkdir(at(target), { recursive: true });
      for (const [name, content] of readArchive(await readFile(at(archive)))) {
        await writeFile(join(at(target), name), content);
      }
    },
  };
}

const ENTRY_MARK = 0x04034b50;

/**
 * Walks from entry to entry and stops at the first record without the mark. Each begins with 30
 * fixed bytes, then the name, an extra field and the packed content. With a name of 10 bytes, no
 * extra field and 100 packed bytes, an entry at 0 has its content from 40 to 140, where the next
 * one starts. The sizes must stand in this header, and the content must be deflated.
 */
function* readArchive(archive: Buffer): Generator<[name: string, content: Buffer]> {
  for (let start = 0; archive.readUInt32LE(start) === ENTRY_MARK; ) {
    const nameStart = start + 30;
    const contentStart = nameStart + archive.readUInt16LE(start + 26) + archive.readUInt16LE(start + 28);
    const end = contentStart + archive.readUInt32LE(start + 18);
    const name = archive.toString("utf8", nameStart, nameStart + archive.readUInt16LE(start + 26));
    yield [name, inflateRawSync(archive.subarray(contentStart, end))];
    start = end;
  }
}
