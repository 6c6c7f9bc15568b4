/** Sends the files of a folder: the built app. */
import { createReadStream } from "node:fs";
import { stat } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";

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

  response.writeHead(200, {
    "Content-Type": contentTypeOf(file),
    "Content-Length": found.size,
    // Built files bear a hash of their content in their name; the page that names them is asked for anew.
    "Cache-Control": file.endsWith(".html") ? "no-cache" : "max-age=31536000, immutable",
  });
  createReadStream(file).pipe(response);
}
