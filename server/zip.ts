/** Packs files into a zip archive. */
import { crc32, deflateRawSync } from "node:zlib";

const VERSION = 20;
const DEFLATED = 8;
/** Archives count days from 1980 on, and these files have none. */
const FIRST_DAY = 0x21;

export function zip(files: Record<string, string | Buffer>) {
  const entries: Buffer[] = [];
  const directory: Buffer[] = [];
  let offset = 0;
  for (const [name, text] of Object.entries(files)) {
    const content = Buffer.from(text);
    const packed = deflateRawSync(content);
    // The format wants these fields twice, before the file's content and again in the directory.
    // Both use the same bytes, so they can't disagree. Lengths count bytes, not characters.
    const about = join(
      [VERSION, 2],
      [0, 2],
      [DEFLATED, 2],
      [0, 2],
      [FIRST_DAY, 2],
      [crc32(content), 4],
      [packed.length, 4],
      [content.length, 4],
      [Buffer.byteLength(name), 2],
      [0, 2],
    );
    const entry = Buffer.concat([join([0x04034b50, 4]), about, Buffer.from(name), packed]);
    const place = join([0, 2], [0, 2], [0, 2], [0, 4], [offset, 4]);
    directory.push(join([0x02014b50, 4], [VERSION, 2]), about, place, Buffer.from(name));
    entries.push(entry);
    // Says where the next entry begins, and after the last one where the directory does: entries
    // of 100 and 60 bytes put it at 160.
    offset += entry.length;
  }
  const listing = Buffer.concat(directory);
  const count = entries.length;
  const end = join([0x06054b50, 4], [0, 4], [count, 2], [count, 2], [listing.length, 4], [offset, 4], [0, 2]);
  return Buffer.concat([...entries, listing, end]);
}

/** Numbers as the archive writes them: the lowest byte first. */
function join(...fields: [value: number, bytes: 2 | 4][]) {
  return Buffer.concat(
    fields.map(([value, bytes]) => {
      const field = Buffer.alloc(bytes);
      // Throws when a number doesn't fit its bytes, as with more than 65,535 files, rather than
      // writing a broken archive.
      field.writeUIntLE(value, 0, bytes);
      return field;
    }),
  );
}
