/** What the piggy bank has brought rises out of it, in the player's words. */
import type { Language } from "#core/i18n/locale-data.ts";
import { loadLetters, write } from "../film/lettering.ts";
import type { Layer } from "../film/play-film.ts";
import { animate } from "../film/timeline.ts";
import { getUrlVars } from "../page-protocol.ts";
import { LAST_FRAME } from "./ok-button.ts";
import { words } from "./words.ts";

const CREDITS_FONT = "50px SourceSansPro-Black";
const VIP_FONT = "26px SourceSansPro-Semibold";
const CAPTION_FONT = "40px SourceSansPro-Bold";

/** The letters may be that much wider or narrower than the amount that the block was laid out for. */
const LAID_OUT_FOR = 7;
const HALF_A_DIGIT = 13;

export function payoutLayer(language: Language, coin: ImageBitmap): Layer {
  // Both amounts are texts from the page's address, shown as they come; a missing one is empty and
  // draws nothing.
  const { credits = "", vipPoints = "" } = getUrlVars();
  const { above = "", below = "" } = words[language];
  loadLetters(CREDITS_FONT, credits);
  loadLetters(VIP_FONT, vipPoints);
  loadLetters(CAPTION_FONT, above + below);

  // Keeps coin and amount in the middle together. Every character counts, separators too: with
  // nine of them the shift is 13 * (9 - 7) = 26, so the amount begins at -88 instead of -62, and
  // the coin moves left with it. A shorter amount gives a negative shift, to the right.
  const shift = HALF_A_DIGIT * (credits.length - LAID_OUT_FOR);
  // A line below needs room.
  const raised = below ? { credits: 40, vipPoints: 47 } : { credits: 0, vipPoints: 0 };
  const shadow = { x: 1, y: 2, blur: 3 };
  // Aligned left, because `shift` already works out where the amount begins.
  const amount = { font: CREDITS_FONT, lineHeight: 63, width: 436, align: "left" } as const;
  const caption = { font: CAPTION_FONT, lineHeight: 44, width: 436 };
  // Without an `until` the block stays in place while the film waits at its last frame.
  return {
    poseAt: animate([
      { frame: 95, x: 570.9, y: 411.65 },
      { frame: LAST_FRAME, y: 201.65, by: "quadOut" },
    ]),
    draw(context) {
      write(context, vipPoints, 0, -15.6 - raised.vipPoints, {
        font: VIP_FONT,
        colour: "white",
        lineHeight: 27,
        width: 396,
        shadow,
      });
      const top = -81 - raised.credits;
      write(context, credits, -62 - shift, top + 2.5, { ...amount, colour: "#ffcc00", shadow });
      write(context, credits, -62 - shift, top, { ...amount, colour: "white" });
      // The white amount before it has cleared the shadow, so the coin gets none. Its right edge
      // ends five pixels before the amount.
      context.drawImage(coin, -98 - shift - 31, -58 - raised.credits - 31, 62, 62);
      write(context, above, 0, -134 - raised.credits, { ...caption, colour: "white" });
      write(context, below, 1, -22, { ...caption, colour: "#006600" });
      write(context, below, 0, -23, { ...caption, colour: "white" });
    },
  };
}
