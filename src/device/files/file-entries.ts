/** The files and directories of the device, as its file system hands them out. */
export interface FileError {
  code: number;
}

/** The code of an error about something that is there already. */
export const PATH_EXISTS = 12;

export interface FileOptions {
  /** Makes what is missing; without it, a missing file or directory is an error. */
  create?: boolean;
}

interface EntryBase {
  name: string;
  toURL(): string;
  removeRecursively(onSuccess: () => void, onFailure: (error: FileError) => void): void;
}

export interface FileEntry extends EntryBase {
  isFile: true;
  isDirectory: false;
  getMetadata(onSuccess: (metadata: { size: number }) => void, onFailure: (error: FileError) => void): void;
  file(onSuccess: (file: Blob) => void, onFailure: (error: FileError) => void): void;
  moveTo(
    parent: DirectoryEntry,
    newName: string,
    onSuccess: (file: FileEntry) => void,
    onFailure: (error: FileError) => void,
  ): void;
  createWriter(onSuccess: (writer: FileWriter) => void, onFailure: (error: FileError) => void): void;
}

export interface DirectoryEntry extends EntryBase {
  isFile: false;
  isDirectory: true;
  getDirectory(
    name: string,
    options: FileOptions,
    onSuccess: (directory: DirectoryEntry) => void,
    onFailure: (error: FileError) => void,
  ): void;
  getFile(
    name: string,
    options: FileOptions,
    onSuccess: (file: FileEntry) => void,
    onFailure: (error: FileError) => void,
  ): void;
  createReader(): {
    readEntries(onSuccess: (entries: Entry[]) => void, onFailure: (error: FileError) => void): void;
  };
}

export type Entry = FileEntry | DirectoryEntry;

/** Writes from the file's start over what is there, one step at a time. */
export interface FileWriter {
  onwriteend: (() => void) | null;
  onerror: ((error: FileError) => void) | null;
  truncate(size: number): void;
  write(data: Blob): void;
}
