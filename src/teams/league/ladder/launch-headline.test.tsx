// @vitest-environment jsdom
import { expect, test } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { getTeamLeaguesLaunchPhaseNotStartedHeadline } from "./launch-headline.tsx";

await I18n.initialize("en-US");

// 172,799 is one second short of two full days and must still read as one day, while exactly 3,600
// must appear as a clock.
test.each([
  ["almost two days", 172_799, ": 1"],
  ["an hour", 3_600, "01:00:00"],
])("a league that starts in %s tells when", (_, seconds, text) => {
  expect(show(getTeamLeaguesLaunchPhaseNotStartedHeadline(seconds)).page.textContent).toContain(text);
});
