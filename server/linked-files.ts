/** What the server's answers link to: pages to read, the games, the tales, the players, the teams and the other apps with their pictures. */
import type { ServerResponse } from "node:http";
import { signInPageAt } from "./accounts/sign-in.ts";
import { surveyAt } from "./bonuses/surveys.ts";
import { documentAt } from "./documents.ts";
import { gameFileAt } from "./lobby/game-packages.ts";
import { findGamePicture, findStoryPicture } from "./lobby/game-picture-files.ts";
import { partnerAppFileAt } from "./lobby/partner-apps.ts";
import { messageServiceAt } from "./messages/message-service.ts";
import { pinnedPictureAt } from "./people/screenshots.ts";
import { paymentFileAt } from "./shop/payments.ts";
import { contentTypeOf } from "./static-files.ts";
import { teamPictureAt } from "./teams/teams.ts";

/** False for a path that no answer links to. */
export async function sendLinkedFile(pathname: string, response: ServerResponse) {
  // A trailing slash asks for the page of a folder, so "/a/" becomes "/a/index.html". The content
  // type is read from this path too.
  const path = pathname.replace(/\/$/, "/index.html");
  // The first source to give something other than null or undefined wins, and those after it are
  // not asked. The ones that need no waiting come first.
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
    (await pinnedPictureAt(path)) ??
    (await paymentFileAt(path)) ??
    (await messageServiceAt(path));
  if (!content) return false;
  // The length counts bytes, not characters: an "ü" takes two in UTF-8, so counting characters
  // would announce too little.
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
  // Only small letters and hyphens can be part of a name, so no dot or slash gets through. The
  // drawing module is loaded when the first valid name is asked for.
  const name = /^\/pictures\/avatars\/([a-z-]+)\.webp$/.exec(pathname)?.[1];
  return name && (await import("./people/avatar-pictures.tsx")).drawAvatar(name);
}
