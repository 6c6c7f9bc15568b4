/** The pages that the app links to: what a player agrees to, and what a withdrawal means. */
import type { ConsentType } from "#accounts/consents/consents-records.ts";

/**
 * The keys are also the names in the paths: partner_sharing is found at
 * "/documents/en/partner_sharing.html". Each consent type needs its entry here to compile.
 */
const texts: Record<ConsentType, { title: string; paragraphs: string[] }> = {
  terms_and_conditions: {
    title: "Terms and Conditions",
    paragraphs: [
      "Quillora is a game for adults. You play with Quillora Dollars, which have no value outside the game and can’t be paid out.",
      "Play fair, be kind in your team’s chat, and keep your login to yourself.",
    ],
  },
  partner_sharing: {
    title: "Sharing with Partners",
    paragraphs: [
      "Partners learn that you came to us through them, so that they can reward you. Nothing more.",
    ],
  },
  marketing: {
    title: "News and Offers",
    paragraphs: [
      "We write when there is a bonus, a new game or a special deal for you. You can stop this at any time.",
    ],
  },
  age_gate: {
    title: "Your Age",
    paragraphs: ["You have to be 18 or older to play. We keep only that you are, not when you were born."],
  },
};

/**
 * A map knows only these keys, whereas a plain object would also answer to inherited names such as
 * "constructor".
 */
const TEXTS = new Map(Object.entries(texts));
const WITHDRAWAL = "When you withdraw, we stop at once. What you have won and bought stays yours.";

/** The page at a path such as "/documents/en/marketing-withdrawal.html"; nothing for any other. */
export function documentAt(pathname: string) {
  // The type can't contain a hyphen, so "-withdrawal" lands in its own group. The language may be
  // any word and changes nothing. Without a match both names stay undefined, and the lookup below
  // finds no text.
  const [, type, withdrawal] = /^\/documents\/\w+\/([a-z_]+)(-withdrawal)?\.html$/.exec(pathname) ?? [];
  const text = TEXTS.get(type ?? "");
  return text && pageOf(text.title, withdrawal ? [WITHDRAWAL] : text.paragraphs);
}

export const pageOf = (title: string, paragraphs: string[]) =>
  pageAround(title, paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join("\n  "));

/**
 * Takes a body that is HTML already; pageOf makes one from paragraphs first. The title serves as
 * heading too.
 */
export const pageAround = (title: string, body: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <style>body { max-width: 40em; margin: 2em auto; padding: 0 1em; font: clamp(12px, 3vw, 18px)/1.5 sans-serif }</style>
  <h1>${title}</h1>
  ${body}
</html>`;
