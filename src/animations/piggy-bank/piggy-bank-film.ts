/** The player breaks the piggy bank with two taps, and what was in it comes out. */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { Language } from "#core/i18n/locale-data.ts";
import { loadLetters } from "../film/lettering.ts";
import type { Film, Layer } from "../film/play-film.ts";
import { animate } from "../film/timeline.ts";
import { light } from "./light.ts";
import { buttonLayer, LAST_FRAME, type OkButton } from "./ok-button.ts";
import { payoutLayer } from "./payout.ts";
import { PROMPT_FONT, promptLayers } from "./prompts.ts";
import { BURST, shardLayers } from "./shards.ts";
import { words } from "./words.ts";

/**
 * All of these are decoded before the first frame, and a single one that fails ends the film with
 * `ABORT`. No layer draws `light`, but its place in this list makes the film wait for it too.
 */
const pictures = {
  piggy: pictureUrl("breaking-piggy"),
  cracksSmall: pictureUrl("breaking-cracks-small"),
  cracksBig: pictureUrl("breaking-cracks-big"),
  cracksLight: pictureUrl("breaking-cracks-light"),
  rays: pictureUrl("breaking-rays"),
  light,
  blast: pictureUrl("breaking-blast"),
  shardTop: pictureUrl("breaking-shard-top"),
  shardTail: pictureUrl("breaking-shard-tail"),
  shardFootBack: pictureUrl("breaking-shard-foot-back"),
  shardFootFront: pictureUrl("breaking-shard-foot-front"),
  shardFace: pictureUrl("breaking-shard-face"),
  shardMiddle: pictureUrl("breaking-shard-middle"),
  shardFront: pictureUrl("breaking-shard-front"),
  bowl: pictureUrl("breaking-bowl"),
  coin: pictureUrl("coin"),
  button: pictureUrl("breaking-button"),
  buttonPressed: pictureUrl("breaking-button-pressed"),
};
type Images = Readonly<Record<keyof typeof pictures, ImageBitmap>>;

/** It cracks, shines through its cracks, draws itself up, and bursts. */
function piggyLayer({ piggy, cracksSmall, cracksBig, cracksLight, rays }: Images): Layer {
  // A second timeline, of which only alpha is used: at frame 23, halfway from 0.0117 to 1, it is
  // about 0.506. Before frame 21 and from 56 on it gives nothing, and that is how `draw` knows
  // which cracks to show.
  const shine = animate(
    [
      { frame: 21, alpha: 0.0117 },
      { frame: 25, alpha: 1, by: "evenly" },
      { frame: 36, alpha: 0.6016, by: "evenly" },
      { frame: 47, alpha: 1, by: "evenly" },
      { frame: 55, alpha: 0.1094, by: "evenly" },
    ],
    56,
  );
  // The key at 56 holds the pose, so that the stretching takes only the frames 56 to 63. The piggy
  // bank is last seen at `BURST`, under the blast; the bowl takes its place one frame later.
  return {
    poseAt: animate(
      [
        { frame: 4, x: 584, y: 300 },
        { frame: 56 },
        { frame: 63, x: 589, y: 275.95, scaleX: 0.8435, scaleY: 1.1238, by: "cubicInOut" },
        { frame: BURST, x: 584, y: 300, scaleX: 1, scaleY: 1, by: "cubicIn" },
      ],
      BURST + 1,
    ),
    draw(context, { frame }) {
      context.drawImage(piggy, -230, -210, 460, 420);
      // The cracks follow from the frame: none at 4, small from 5, big from 12, shining from 21 to
      // 55, then big again until the burst.
      const light = shine(frame);
      if (light) {
        context.drawImage(cracksLight, -206, -188, 373, 338);
        // Set only after the shining cracks are drawn, so these keep their full strength while the
        // rays flicker. The `restore` in `redraw` undoes it for the next layer.
        context.globalAlpha = light.alpha;
        context.drawImage(rays, -32 - 361, -22.5 - 299.5, 722, 599);
      } else if (frame >= 12) context.drawImage(cracksBig, -203, -184, 366, 330);
      else if (frame >= 5) context.drawImage(cracksSmall, -202, -184, 366, 330);
    },
  };
}

/**
 * Alpha is first named at frame 73, so the blast is opaque until 70 and fades from there. Its
 * picture grows from about 140 pixels wide to about 1142, a little more than the stage.
 */
const blastLayer = ({ blast }: Images): Layer => ({
  poseAt: animate(
    [
      { frame: BURST, x: 584.05, y: 320.5, scaleX: 0.5263, scaleY: 0.7252 },
      { frame: 70, x: 568.2, y: 339.45, scaleX: 2.204, scaleY: 2.6742, by: "evenly" },
      { frame: 73, x: 568.1, y: 339.35, scaleX: 3.222, scaleY: 3.4706, alpha: 0.8516, by: "evenly" },
      { frame: 76, x: 568.65, y: 340.15, scaleX: 4.2924, scaleY: 4.7892, alpha: 0.3008, by: "evenly" },
    ],
    77,
  ),
  draw: (context) => context.drawImage(blast, -133, -65.5, 266, 131),
});

/** The lower half stays, full of coins. */
const bowlLayer = ({ bowl }: Images): Layer => ({
  poseAt: animate([
    { frame: BURST + 1, x: 604, y: 305 },
    { frame: 70, y: 355, by: "quadIn" },
    { frame: 72, y: 340, by: "quadOut" },
    { frame: 74, y: 355, by: "quadOut" },
  ]),
  draw: (context) => context.drawImage(bowl, -325, -156, 650, 312),
});

/** It lies before the bowl, and rocks until it has come to rest. */
const frontShardLayer = ({ shardFront }: Images): Layer => ({
  poseAt: animate([
    { frame: BURST + 1, x: 382, y: 493 },
    { frame: 73, rotation: -27.6798, by: "quadOut" },
    { frame: 85, rotation: 3.4511, by: "quadInOut" },
    { frame: 98, rotation: -11.8898, by: "quadInOut" },
    { frame: LAST_FRAME, rotation: -1.4506, by: "quadInOut" },
  ]),
  // The pose's place lies 72 pixels from the left and one above the lower edge of the picture, so
  // the piece rocks on its bottom instead of turning about its middle.
  draw: (context) => context.drawImage(shardFront, -72, -93, 174, 94),
});

/**
 * `okButton` is shared with the caller: the button's layer reads `isPressed` at each drawing.
 * After 100 ticks at a halt nothing is drawn by itself any more, so a later change shows only once
 * the stage's `redraw` is called.
 */
export function piggyBankFilm(language: Language, okButton: OkButton): Film<keyof Images> {
  const { tap, tapAgain } = words[language];
  loadLetters(PROMPT_FONT, tap.text + tapAgain.text);
  return {
    sizing: { originalWidth: 1138, originalHeight: 640 },
    pictures,
    // The order decides what covers what: the payout comes before the bowl, so it rises from
    // behind it, and the shards come after the blast, so they fly in front of it.
    layersOf: (images) => [
      payoutLayer(language, images.coin),
      bowlLayer(images),
      piggyLayer(images),
      frontShardLayer(images),
      blastLayer(images),
      ...shardLayers(images),
      ...promptLayers(language),
      buttonLayer(okButton, language, images),
    ],
    halts: [4, 10, LAST_FRAME],
    messages: {
      5: ["SOUND:piggy_bank_crack"],
      11: ["SOUND:piggy_bank_crack"],
      21: ["SOUND:piggy_bank_light_beams"],
      [BURST]: ["SOUND:piggy_bank_explosion"],
    },
  };
}
