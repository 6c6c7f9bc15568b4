/** What the server's answers link to: pages to read, the games' pictures and the players' avatars. */
import type { ServerResponse } from "node:http";
import { documentAt } from "./documents.ts";
import { catalogue } from "./game-catalogue.ts";

/** False for a path that no answer links to. */
export async function sendLinkedFile(pathname: string, response: ServerResponse) {
  const page = documentAt(pathname);
  const content = page ?? (await gamePictureAt(pathname)) ?? (await avatarAt(pathname));
  if (!content) return false;
  const type = page ? "text/html; charset=utf-8" : "image/svg+xml";
  response.writeHead(200, { "Content-Type": type, "Cache-Control": "max-age=3600" }).end(content);
  return true;
}

async function gamePictureAt(pathname: string) {
  const [, gameId, kind = ""] = /^\/pictures\/games\/(\d+)\/(\w+)\.svg$/.exec(pathname) ?? [];
  const game = catalogue.find(({ id }) => id === Number(gameId));
  if (!game) return undefined;
  // The drawing kit comes with fonts and glyphs; a server that nobody asks for pictures starts without.
  const { drawGamePicture, isGamePictureKind } = await import("./game-pictures.tsx");
  return isGamePictureKind(kind) ? drawGamePicture(game, kind) : undefined;
}

async function avatarAt(pathname: string) {
  const name = /^\/pictures\/avatars\/([a-z-]+)\.svg$/.exec(pathname)?.[1];
  return name && (await import("./avatar-pictures.tsx")).drawAvatar(name);
}
