/** Ends the film, once all has been seen. */
import type { Language } from "#core/i18n/locale-data.ts";
import { loadLetters, write } from "../film/lettering.ts";
import type { Layer } from "../film/play-film.ts";
import { animate } from "../film/timeline.ts";
import { words } from "./words.ts";

/** There the film is over, and waits for the player. */
export const LAST_FRAME = 119;

export interface OkButton {
  isPressed: boolean;
}

const FONT = "30px SourceSansPro-Black";
const [X, Y] = [569, 560];
const [WIDTH, HEIGHT] = [158, 52];
/** A thumb is larger than the button of a phone. */
const MARGIN = 16;

export const isOnButton = (x: number, y: number) =>
  Math.abs(x - X) <= WIDTH / 2 + MARGIN && Math.abs(y - Y) <= HEIGHT / 2 + MARGIN;

export function buttonLayer(
  button: OkButton,
  language: Language,
  images: Readonly<Record<"button" | "buttonPressed", ImageBitmap>>,
): Layer {
  const { ok } = words[language];
  loadLetters(FONT, ok);
  return {
    poseAt: animate([{ frame: LAST_FRAME, x: X, y: Y }]),
    draw(context) {
      const image = images[button.isPressed ? "buttonPressed" : "button"];
      context.drawImage(image, -WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT);
      const lettering = { font: FONT, colour: "#333333", lineHeight: 30, width: 130 };
      write(context, ok, 0, button.isPressed ? -14 : -18, lettering);
    },
  };
}
