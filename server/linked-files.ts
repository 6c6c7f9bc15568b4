/** What the server's answers link to: pages to read, the games with their pictures, and the players' avatars. */
import type { ServerResponse } from "node:http";
import { documentAt } from "./documents.ts";
import { catalogue } from "./game-catalogue.ts";
import { gameFileAt } from "./game-packages.ts";
import { contentTypeOf } from "./static-files.ts";

/** False for a path that no answer links to. */
export async function sendLinkedFile(pathname: string, response: ServerResponse) {
  const path = pathname.replace(/\/$/, "/index.html");
  const content =
    documentAt(path) ?? (await gamePictureAt(path)) ?? (await gameFileAt(path)) ?? (await avatarAt(path));
  if (!content) return false;
  response
    .writeHead(200, {
      "Content-Type": contentTypeOf(path),
      "Content-Length": Buffer.byteLength(content),
      "Cache-Control": "max-age=3600",
    })
    .end(content);
  return true;
}

async function gamePictureAt(pathname: string) {
  const path = /^\/pictures\/games\/(\d+)\/(\w+)@([24])x\.webp$/.exec(pathname);
  const [, gameId, kind = "", density] = path ?? [];
  const game = catalogue.find(({ id }) => id === Number(gameId));
  if (!game) return undefined;
  // The drawing kit comes with fonts and glyphs; a server that nobody asks for pictures starts without.
  const { isGamePictureKind } = await import("./game-pictures.tsx");
  const { gamePictureFile } = await import("./game-picture-files.ts");
  return isGamePictureKind(kind) ? gamePictureFile(game, kind, density === "2" ? 2 : 4) : undefined;
}

async function avatarAt(pathname: string) {
  const name = /^\/pictures\/avatars\/([a-z-]+)\.svg$/.exec(pathname)?.[1];
  return name && (await import("./avatar-pictures.tsx")).drawAvatar(name);
}
