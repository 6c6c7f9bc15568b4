/** Sends the files of a folder: the built app. */
import { readFile, stat } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { promisify } from "node:util";
import { brotliCompress } from "node:zlib";

const TYPES: Record<string, string> = {
  ".css": "text/css",
  ".html": "text/html; charset=utf-8",
  ".ico": "image/x-icon",
  ".jpg": "image/jpeg",
  ".js": "text/javascript",
  ".json": "application/json",
  ".mp3": "audio/mpeg",
  ".png": "image/png",
  ".svg": "image/svg+xml",
  ".wav": "audio/wav",
  ".webp": "image/webp",
  ".woff": "font/woff",
  ".woff2": "font/woff2",
};

export const contentTypeOf = (path: string) => TYPES[extname(path)] ?? "application/octet-stream";

export async function sendFile(folder: string, request: IncomingMessage, response: ServerResponse) {
  const path = decodeURIComponent((request.url ?? "/").replace(/[?#].*/, ""));
  // Made normal from the root on, so that no ".." leads out of the folder.
  const file = join(folder, normalize(path.endsWith("/") ? `${path}index.html` : path));
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return response.writeHead(404).end("There is nothing here.");

  const type = contentTypeOf(file);
  const isCompressed = COMPRESSIBLE.test(type) && `${request.headers["accept-encoding"]}`.includes("br");
  const content = isCompressed ? await compressed(file, found.mtimeMs) : await readFile(file);
  response.writeHead(200, {
    "Content-Type": type,
    "Content-Length": content.length,
    ...(isCompressed && { "Content-Encoding": "br" }),
    Vary: "Accept-Encoding",
    // Built files bear a hash of their content in their name; the page that names them is asked for anew.
    "Cache-Control": file.endsWith(".html") ? "no-cache" : "max-age=31536000, immutable",
  });
  response.end(content);
}

const COMPRESSIBLE = /javascript|text|json|svg/;
const known = new Map<string, Promise<Buffer>>();

/** Compressing well takes a while, so each file is compressed once. */
function compressed(file: string, changedAt: number) {
  const key = `${file} ${changedAt}`;
  const content = known.get(key) ?? readFile(file).then(promisify<Buffer, Buffer>(brotliCompress));
  known.set(key, content);
  return content;
}
