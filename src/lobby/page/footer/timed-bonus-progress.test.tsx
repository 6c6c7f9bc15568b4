// @vitest-environment jsdom
import { expect, it } from "vitest";
import { someTimedBonus } from "#bonuses/bonus-fixture.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { TimedBonusProgress } from "./timed-bonus-progress.tsx";

const signs = { active: "*", "blink-start-off": "o", "blink-start-on": "!" };

/** A sign for each bulb: lit, blinking alone, blinking with all others. */
function bulbs(secondsRemaining: number, { isClaimable = false, hasBonus = true } = {}) {
  const { page } = show(
    <TimedBonusProgress
      bonus={hasBonus ? someTimedBonus : undefined}
      isTimedBonusClaimable={isClaimable}
      secondsRemaining={secondsRemaining}
      numberOfBulbs={20}
    />,
  );
  return [...page.children]
    .map((bulb) => {
      const light = bulb.firstElementChild?.className ?? "";
      // The look is searched with an underscore on both sides, so this relies on class names that
      // carry the plain CSS name in that form. A bulb without a light inside has an empty name and
      // becomes a dot.
      return Object.entries(signs).find(([look]) => light.includes(`_${look}_`))?.[1] ?? ".";
    })
    .join("");
}

it("lights a bulb for each twentieth of the wait, and lets the newest one blink", () => {
  expect(bulbs(3600)).toBe("....................");
  expect(bulbs(3599)).toBe("o...................");
  // These expectations fit an interval of 3600 seconds. Here 600 have passed: 600 / 3600 * 20 =
  // 3.33, rounded up to 4, so three bulbs are lit and the fourth blinks.
  expect(bulbs(3000)).toBe("***o................");
  expect(bulbs(0)).toBe("*******************o");
  // A wait that has been shortened since.
  expect(bulbs(4000)).toBe("....................");
  // The claimable flag overrides the count, which would leave only the last bulb blinking.
  expect(bulbs(0, { isClaimable: true })).toBe("!!!!!!!!!!!!!!!!!!!!");
  expect(bulbs(0, { hasBonus: false })).toBe("....................");
});
