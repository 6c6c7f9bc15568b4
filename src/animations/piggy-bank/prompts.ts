/** They ask the player to tap the piggy bank. */
import type { Language } from "#core/i18n/locale-data.ts";
import { write } from "../film/lettering.ts";
import type { Layer } from "../film/play-film.ts";
import { animate } from "../film/timeline.ts";
import { words } from "./words.ts";

export const PROMPT_FONT = "30px SourceSansPro-Bold";

/** Who doesn't tap again by themselves is asked to, after so many ticks; it takes the words a few more to appear. */
const PATIENCE = 72;
const FADE_IN = 13;

/** From the first line up to the piggy bank. */
const arrow = new Path2D("M16 40C-14 30-20-4-2-26L-12-32L18-41L19-10L9-18C-2-2 2 22 20 30Z");

function drawPrompt(
  context: CanvasRenderingContext2D,
  language: Language,
  { text, arrowX }: { text: string; arrowX: number },
) {
  const shadow = { x: 0, y: 2, blur: 6 };
  write(context, text, 5, -10, { font: PROMPT_FONT, colour: "white", lineHeight: 40, width: 420, shadow });
  context.translate(arrowX, language === "en" ? -49.35 : -51.35);
  context.fill(arrow);
}

/** Both stand below the piggy bank: the first while it is whole, the second when it has its first cracks. */
export const promptLayers = (language: Language): Layer[] => [
  {
    poseAt: animate([{ frame: 10, x: 561.1, y: 526.25 }], 11),
    draw(context, { waited }) {
      context.globalAlpha = Math.min(1, Math.max(0, (waited - PATIENCE) / FADE_IN));
      drawPrompt(context, language, words[language].tapAgain);
    },
  },
  {
    poseAt: animate([{ frame: 4, x: 561.15, y: 525.9 }], 5),
    draw: (context) => drawPrompt(context, language, words[language].tap),
  },
];
