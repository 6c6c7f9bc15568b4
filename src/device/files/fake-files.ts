/** A file system in memory for tests. It answers later, as the device does, and writes over what is there. */
import {
  type DirectoryEntry,
  type Entry,
  type FileEntry,
  type FileError,
  type FileWriter,
  PATH_EXISTS,
} from "./file-entries.ts";

const NOT_FOUND: FileError = { code: 1 };

/**
 * A file on its own can't be moved, and removing it changes nothing. `fakeDirectory` puts working
 * versions of both in place when it takes the file in.
 */
export function fakeFile(name: string, text = ""): FileEntry {
  let content = text;
  return {
    name,
    isFile: true,
    isDirectory: false,
    // Reads the name at each call, so the address follows a renaming. It leaves out the parent
    // folders.
    toURL() {
      return `file:///${this.name}`;
    },
    removeRecursively: (onSuccess) => onSuccess(),
    // Counts characters, which equals bytes only for plain ASCII text.
    getMetadata: (onSuccess) => queueMicrotask(() => onSuccess({ size: content.length })),
    file: (onSuccess) => queueMicrotask(() => onSuccess(new Blob([content]))),
    moveTo: (_parent, _name, _onSuccess, onFailure) => onFailure(NOT_FOUND),
    createWriter(onSuccess) {
      const writer: FileWriter = {
        onwriteend: null,
        onerror: null,
        truncate(size) {
          content = content.slice(0, size);
          queueMicrotask(() => writer.onwriteend?.());
        },
        async write(data) {
          const written = await data.text();
          // Keeps the tail of a longer text: "abc" written over "12345" gives "abc45". A caller
          // that forgets to truncate is thus found out.
          content = written + content.slice(written.length);
          writer.onwriteend?.();
        },
      };
      queueMicrotask(() => onSuccess(writer));
    },
  };
}

export function fakeDirectory(name: string, ...children: Entry[]): DirectoryEntry {
  const entries = new Map<string, Entry>();
  // Files an entry under its name and ties its removal to this directory. The name is looked up
  // when the removal runs, so it also works after a move.
  const add = (entry: Entry) => {
    entries.set(entry.name, entry);
    entry.removeRecursively = (onSuccess) => {
      entries.delete(entry.name);
      onSuccess();
    };
    if (!entry.isFile) return;
    // The old key must go before the name changes, since it is found by that name. The given
    // parent is ignored: the file stays in this directory.
    entry.moveTo = (_parent, newName, onSuccess) => {
      entries.delete(entry.name);
      entry.name = newName;
      add(entry);
      onSuccess(entry);
    };
  };
  children.forEach(add);
  const directory: DirectoryEntry = {
    name,
    isFile: false,
    isDirectory: true,
    toURL() {
      return `file:///${this.name}`;
    },
    removeRecursively: (onSuccess) => onSuccess(),
    getDirectory(path, { create }, onSuccess, onFailure) {
      const [first = "", ...rest] = path.split("/");
      const found = entries.get(first);
      // Making something under a taken name fails, whether a file or a folder holds it.
      if (create && found) return onFailure({ code: PATH_EXISTS });
      // Only one level can be made per call, so `getDirectory` in `DeviceFiles` has to go name by
      // name.
      if (create && rest.length > 0) return onFailure(NOT_FOUND);
      if (create) add(fakeDirectory(first));
      const next = entries.get(first);
      if (!next?.isDirectory) return onFailure(NOT_FOUND);
      if (rest.length > 0) return next.getDirectory(rest.join("/"), {}, onSuccess, onFailure);
      queueMicrotask(() => onSuccess(next));
    },
    getFile(fileName, { create }, onSuccess, onFailure) {
      // Unlike a directory, an existing file is no error with `create`: it is handed out with its
      // content.
      if (create && !entries.has(fileName)) add(fakeFile(fileName));
      const file = entries.get(fileName);
      if (!file?.isFile) return onFailure(NOT_FOUND);
      queueMicrotask(() => onSuccess(file));
    },
    createReader: () => ({
      // Hands out a copy, so entries may be removed while the list is being worked through.
      readEntries: (onSuccess) => queueMicrotask(() => onSuccess([...entries.values()])),
    }),
  };
  return directory;
}
