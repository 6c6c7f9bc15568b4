/** What the server's answers link to: pages to read, the games, the tales, the players, the teams and the other apps with their pictures. */
import type { ServerResponse } from "node:http";
import { documentAt } from "./documents.ts";
import { gameFileAt } from "./game-packages.ts";
import { findGamePicture, findStoryPicture } from "./game-picture-files.ts";
import { partnerAppFileAt } from "./partner-apps.ts";
import { paymentFileAt } from "./payments.ts";
import { pinnedPictureAt } from "./screenshots.ts";
import { signInPageAt } from "./sign-in.ts";
import { contentTypeOf } from "./static-files.ts";

import { surveyAt } from "./surveys.ts";
import { teamPictureAt } from "./teams.ts";

/** False for a path that no answer links to. */
export async function sendLinkedFile(pathname: string, response: ServerResponse) {
  const path = pathname.replace(/\/$/, "/index.html");
  const content =
    documentAt(path) ??
    signInPageAt(path) ??
    surveyAt(path) ??
    (await findGamePicture(path)) ??
    (await findStoryPicture(path)) ??
    (await gameFileAt(path)) ??
    (await partnerAppFileAt(path)) ??
    (await avatarAt(path)) ??
    (await teamPictureAt(path)) ??
    pinnedPictureAt(path) ??
    (await paymentFileAt(path));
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

async function avatarAt(pathname: string) {
  const name = /^\/pictures\/avatars\/([a-z-]+)\.svg$/.exec(pathname)?.[1];
  return name && (await import("./avatar-pictures.tsx")).drawAvatar(name);
}
