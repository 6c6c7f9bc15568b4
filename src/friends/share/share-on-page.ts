/*
 * Maps each share target to the email service or to a web page that opens outside the app.
 */
import { ShareService } from "#device/share-service.ts";
import { UrlOpener } from "#device/url-opener.ts";

const shareByEmail = (message: string, link: string) =>
  ShareService.shareWithEmail(`${message}\n${link}`, "Quillora", "");

/**
 * `URLSearchParams` escapes the values, so a `&` in the message or link can't break the query: "a
 * & b" becomes `a+%26+b`.
 */
const openPage = (address: string, query: Record<string, string>) =>
  UrlOpener.openExternalURL(`${address}?${new URLSearchParams(query)}`);

const ways = {
  email: shareByEmail,
  // Only the link goes along here; the message is dropped.
  facebook: (_: string, link: string) => openPage("https://www.facebook.com/sharer/sharer.php", { u: link }),
  x: (message: string, link: string) => openPage("https://x.com/intent/post", { text: message, url: link }),
};

/** Opens what the player writes with there, with the message and the link in it. */
export const shareOn = (target: keyof typeof ways, message: string, link: string) =>
  void ways[target](message, link);
