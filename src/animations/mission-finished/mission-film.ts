/** Three darts hit a target, and the player reads what that stands for. Four seconds over whatever lies behind. */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { Language } from "#core/i18n/locale-data.ts";
import { loadLetters, write } from "../film/lettering.ts";
import type { Draw, Film, Layer } from "../film/play-film.ts";
import { animate, type Key } from "../film/timeline.ts";

/**
 * `write` splits these at the line break, and presses a line wider than 636 pixels together rather
 * than wrapping it.
 */
const texts: Record<Language, string> = {
  en: "Mission\naccomplished!",
  de: "Mission\nerfüllt!",
  el: "Αποστολή\nολοκληρώθηκε!",
  es: "¡Misión\ncumplida!",
  fr: "Mission\naccomplie !",
  it: "Missione\ncompiuta!",
  ro: "Misiune\nîndeplinită!",
  tr: "Görev\ntamamlandı!",
};

/**
 * The film halts here, and each layer's `until` is this frame too, so the last drawing leaves an
 * empty canvas just before `ANIMATION_FINISHED` is posted. Keys at this frame only give the
 * direction: the last pose to be seen is that of frame 118.
 */
const LAST_FRAME = 119;
/** From the end of the text's growth until all begins to leave, the player reads. */
const [READ_FROM, LEAVE_FROM] = [68, 110];
/** The frames at which a dart hits. */
const HITS = [30, 46, 62];

/** From the first hit on: a blow of the next dart moves all that hangs on the target, for one frame. */
const shaken = (x: number, blows: readonly (readonly [frame: number, by: number])[]): Key[] => [
  ...blows.flatMap(([frame, by]) => [
    { frame, x: x + by },
    { frame: frame + 1, x },
  ]),
  { frame: LEAVE_FROM, x },
  { frame: 113, x: x - 60, by: "evenly" },
  { frame: LAST_FRAME, x: x + 767.95, by: "cubicIn" },
];

/**
 * One x for each of the frames 9 to 20. Without a `by` these are jumps, so the swing is in the
 * numbers: past 588 to 574.2, back to 631.95, and to rest at 588.
 */
const slideIn = [1183.65, 1063, 923.55, 775.25, 641.35, 587.4, 574.2, 590.8, 631.95, 628.95, 607.2, 588];

/**
 * The keys have to stand in rising order of their frames, as `animate` takes the first later one
 * as the next. Only the first names y; the others inherit 255.
 */
const targetKeys: Key[] = [
  { frame: 8, x: 1268.95, y: 255 },
  ...slideIn.map((x, index) => ({ frame: 9 + index, x })),
  ...shaken(588, [
    [30, 6],
    [46, 6],
    [62, 7],
  ]),
];

/**
 * A flight has to end at the resting x plus the blow, as the target jumps at that same frame:
 * 556.15 + 6 = 562.15 for the first dart. `slice(1)` drops the first key of `shaken`, for the
 * flight's own last key already stands at that frame.
 */
const dartKeys: Key[][] = [
  [
    { frame: 26, x: -40.8, y: 388.95, rotation: -9.569 },
    { frame: 30, x: 562.15, y: 279, by: "evenly" },
    ...shaken(556.15, [
      [30, 6],
      [46, 6],
      [62, 7],
    ]).slice(1),
  ],
  [
    { frame: 42, x: -30.9, y: 50.95, rotation: -0.0455 },
    { frame: 46, x: 635, y: 234.85, rotation: 36.1879, by: "evenly" },
    ...shaken(629, [
      [46, 6],
      [62, 7],
    ]).slice(1),
  ],
  [
    { frame: 58, x: -34.25, y: 205.6, rotation: -1.9658 },
    { frame: 62, x: 581.6, y: 248.6, rotation: 14.972, by: "evenly" },
    ...shaken(574.6, [[62, 7]]).slice(1),
  ],
];

/**
 * Eleven scales for the frames 58 to 68, so the last falls on `READ_FROM`. With a longer list the
 * text would still be growing when `isStillAt` stops the drawing.
 */
const growth = [0.0775, 0.2228, 0.4298, 0.6654, 0.9007, 1.0008, 1.0174, 0.9726, 0.9417, 0.9665, 1];

/**
 * The key at `LEAVE_FROM` changes nothing but holds the text until then; without it the move to
 * 629 would begin at frame 68 and be spread over the whole time for reading.
 */
const textKeys: Key[] = [
  ...growth.map((scale, index) => ({ frame: 58 + index, x: 569, y: 422, scaleX: scale, scaleY: scale })),
  { frame: LEAVE_FROM },
  { frame: 113, x: 629, by: "cubicInOut" },
  { frame: LAST_FRAME, x: -337.95, by: "cubicIn" },
];

/** The dart that sticks at each of these places throws its shadow down. */
const shadows = [
  [-31.7, 52.025],
  [48.275, 7.1],
  [-6.875, 18.675],
] as const;

function drawShadow(context: CanvasRenderingContext2D, x: number, y: number) {
  // The gradient has the same height as the ellipse, 47 pixels around `y`, so the shadow is
  // darkest at the dart and fades out downwards.
  const shade = context.createLinearGradient(0, y - 23.5, 0, y + 23.5);
  shade.addColorStop(0, "rgb(0 0 0 / 50%)");
  shade.addColorStop(1, "transparent");
  context.fillStyle = shade;
  context.beginPath();
  context.ellipse(x, y, 6, 23.5, -0.15, 0, 2 * Math.PI);
  context.fill();
}

const drawText =
  (language: Language): Draw =>
  (context) => {
    const lettering = {
      font: `66px SourceSansPro-Black${language === "el" ? "" : "Italic"}`,
      lineHeight: 59,
      width: 636,
    };
    // It grows from its middle.
    const top = -139 + 56.1;
    // The yellow copy lies three pixels lower and comes first, so the white one covers all but its
    // lower rim. Only this one has a shadow, or the white text would cast one onto the yellow.
    write(context, texts[language], 0, top + 3, {
      ...lettering,
      colour: "#ffcc00",
      shadow: { x: 1, y: 1, blur: 3 },
    });
    write(context, texts[language], 0, top, { ...lettering, colour: "white" });
  };

export function missionFilm(language: Language): Film<"dart" | "target"> {
  // Both faces are asked for, whatever the language, though `drawText` uses just one of them.
  // Letters that come late still appear while the film stands still, because `loadingdone` redraws
  // regardless of `isStillAt`.
  loadLetters("66px SourceSansPro-Black", texts[language]);
  loadLetters("66px SourceSansPro-BlackItalic", texts[language]);
  return {
    sizing: {
      originalWidth: 1138,
      originalHeight: 640,
      useTabletLayoutScaling: false,
      maxScaling: 1.25,
    },
    pictures: { dart: pictureUrl("mission-dart"), target: pictureUrl("mission-target") },
    layersOf: ({ dart, target }) => [
      {
        poseAt: animate(targetKeys, LAST_FRAME),
        draw(context, { frame }) {
          context.drawImage(target, -83, -92, 166, 183);
          // At frame 46 two of the hits have passed, so the first two shadows are drawn.
          // `shadows`, `HITS` and `dartKeys` must therefore keep the same order. Drawn within the
          // target's pose, the shadows shake and leave with it.
          const hits = HITS.filter((hit) => frame >= hit).length;
          for (const [x, y] of shadows.slice(0, hits)) drawShadow(context, x, y);
        },
      },
      ...dartKeys.map(
        (keys): Layer => ({
          poseAt: animate(keys, LAST_FRAME),
          // It turns about its point.
          draw: (context) => context.drawImage(dart, -165.6, -39.2, 167, 80),
        }),
      ),
      { poseAt: animate(textKeys, LAST_FRAME), draw: drawText(language) },
    ],
    halts: [LAST_FRAME],
    // Frame 68 is still drawn, as the text reaches its full size there. Frame 110 looks like it,
    // and 111 is the first that moves again.
    isStillAt: (frame) => frame > READ_FROM && frame <= LEAVE_FROM,
    messages: {
      8: ["SOUND:popup"],
      27: ["SOUND:dart", "SOUND:mission_finished"],
      42: ["SOUND:dart"],
      59: ["SOUND:dart"],
      [LAST_FRAME]: ["ANIMATION_FINISHED"],
    },
  };
}
