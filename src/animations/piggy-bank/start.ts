/*
 * Plays the piggy bank film in the language of the page, then lights its stage and listens for
 * touches. Before the last frame a press in the light lets the film go on; on the last frame only
 * the button counts, and letting go on it tells the page that all is over. The film and the
 * touches share one button object, so each change to it is followed by a redraw.
 */
import { getPageLanguage } from "../film/page-language.ts";
import { type Projection, playFilm } from "../film/play-film.ts";
import { post } from "../page-protocol.ts";
import { isInLight, shine } from "./light.ts";
import { isOnButton, LAST_FRAME, type OkButton } from "./ok-button.ts";
import { piggyBankFilm } from "./piggy-bank-film.ts";

const okButton: OkButton = { isPressed: false };

/** The first two taps break the piggy bank; then there is a button. */
function takeTouches({ stage, playhead }: Projection) {
  const { canvas } = stage;
  // Pointer offsets are in CSS pixels, the stage in units of its own: on a canvas 800 wide and
  // shown at 400, an x of 100 becomes 200 before the stage's offset and scale are taken out.
  const placeOf = ({ offsetX, offsetY }: PointerEvent) => {
    const pixelRatio = canvas.width / canvas.clientWidth;
    return [
      (offsetX * pixelRatio - stage.x) / stage.scale,
      (offsetY * pixelRatio - stage.y) / stage.scale,
    ] as const;
  };
  const press = (isPressed: boolean) => {
    okButton.isPressed = isPressed;
    stage.redraw();
  };
  canvas.addEventListener("pointerdown", (event) => {
    const place = placeOf(event);
    if (playhead.frame === LAST_FRAME) press(isOnButton(...place));
    else if (isInLight(...place)) playhead.resume();
  });
  canvas.addEventListener("pointerup", (event) => {
    if (!okButton.isPressed) return;
    press(false);
    if (!isOnButton(...placeOf(event))) return;
    post("SOUND:button");
    post("ANIMATION_FINISHED");
  });
  for (const type of ["pointercancel", "pointerleave"]) canvas.addEventListener(type, () => press(false));
}

playFilm(piggyBankFilm(getPageLanguage(), okButton)).then((projection) => {
  if (!projection) return;
  shine(projection.stage);
  takeTouches(projection);
});
