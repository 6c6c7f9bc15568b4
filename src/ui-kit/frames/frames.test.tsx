/*
 * Renders the frames to static markup and checks the classes and inline styles in it, so no
 * browser layout is involved. `looks` cuts the plain name out of a generated class: from
 * `x_gold_ab12` it takes `gold`. It relies on that pattern with four characters at the end, and
 * reads only the first class of an element. Widths and shifts are looked for as text in the
 * markup.
 */
import type { ComponentProps } from "react";
import { renderToStaticMarkup } from "react-dom/server";
import { expect, it } from "vitest";
import { GoldenFrame } from "./golden-frame.tsx";
import { LevelUpProgressBar } from "./level-up-progress-bar.tsx";
import { MissionGameBackgroundHeader } from "./mission-game-background-header.tsx";
import { ProgressFrame } from "./progress-frame.tsx";

/** The looks that a component has taken, from the outside in. */
const looks = (markup: string) =>
  [...markup.matchAll(/class="(?:[\w-]+?_([\w-]+)_\w{4})/g)].map(([, look]) => look);

// An explicit `undefined` counts as a missing prop and gives "gold". The card size changes nothing
// for a plain look, but becomes part of the class for a series.
it.each<[ComponentProps<typeof GoldenFrame>, string[]]>([
  [{}, ["gold"]],
  [{ styleCSS: undefined, linkedGameCardSize: "square" }, ["gold"]],
  [{ styleCSS: "popups", linkedGameCardSize: "square" }, ["popups"]],
  [{ styleCSS: "runeVault" }, ["runeVault-portrait", "runeVault-portrait"]],
  [{ styleCSS: "emberVault", linkedGameCardSize: "square" }, ["emberVault-square", "emberVault-square"]],
])("gives the frame %o the looks %o, the second for what plays around it", (props, expected) => {
  // The inner elements carry no class, so a plain frame yields one look and a series two: the box,
  // then its `FrameAnimation`.
  expect(looks(renderToStaticMarkup(<GoldenFrame {...props} />))).toEqual(expected);
});

// The second case holds that the width isn't capped at 100%, the third that a goal of zero gives a
// zero width and no division by zero.
it.each([
  { collectedAmount: 1_500_000, finalGoalAmount: 6_000_000, width: "25%" },
  { collectedAmount: 9_000_000, finalGoalAmount: 6_000_000, width: "150%" },
  { collectedAmount: 100, finalGoalAmount: 0, width: "0" },
])("shows $collectedAmount of $finalGoalAmount as $width of the way", ({ width, ...amounts }) => {
  const frame = renderToStaticMarkup(
    <ProgressFrame
      {...amounts}
      progressFrameType="mission"
      currentGoalStage="secondGoal"
      missionState="failed"
    />,
  );
  // The order is that of nesting. The last look is red because the mission has failed, whatever
  // the amounts are.
  expect(looks(frame)).toEqual(["progress-frame", "mission-progress-secondGoal", "bar-red"]);
  expect(frame).toContain(`width:${width}`);
});

// The shift is the filled share less 100. 2500 of 2000 points would be 125%, but is capped and
// leaves no shift; zero required points count as an empty bar.
it.each([
  { points: 500, pointsRequired: 2000, shift: "-75%" },
  { points: 2500, pointsRequired: 2000, shift: "0%" },
  { points: 0, pointsRequired: 0, shift: "-100%" },
])("fills the bar with $points of $pointsRequired points", ({ shift, ...points }) => {
  const bar = <LevelUpProgressBar {...points} type="team" levelId={3} nextLevelId={4} />;
  expect(renderToStaticMarkup(bar)).toContain(`translateX(${shift})`);
});

it("heads a mission whose game isn't known", () => {
  const header = <MissionGameBackgroundHeader>Your mission</MissionGameBackgroundHeader>;
  expect(renderToStaticMarkup(header)).toContain("Your mission");
});
