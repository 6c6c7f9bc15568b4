/*
 * Checks the warning and the permission to join for one kind of player at a time. Each case
 * overrides only what sets it apart, and the same situation goes through `getJoinWarning` and
 * `canJoin`, so text and button are tested together. The expected texts come from the English
 * file, not from `t`.
 */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { I18n } from "#core/i18n/i18n.ts";
import { mapApiTeam } from "../team-records.ts";
import { teamOf } from "../teams-fixture.ts";
import { canJoin, getJoinWarning } from "./join-warning.ts";

await I18n.initialize("en-US");

const join = "overlays.teamMissionsNoMember.join.warning.";
/**
 * 20 of 20 places are taken, which outweighs even an invitation.
 */
const full = { currentMemberCount: 20, maxMemberCount: 20 };
/**
 * 2 * 86,400 gives 172,800 seconds, which the expected text names as 2 days.
 */
const refusal = { type: "rejoin_cooldown_active", secondsRemaining: 2 * 86_400 };

it.each([
  { who: "a suitable player", warning: undefined, mayJoin: true },
  { who: "a member of another team", hasTeam: true, warning: texts[`${join}switch`], mayJoin: true },
  {
    who: "the last member of another team",
    hasTeam: true,
    isLastMember: true,
    warning: `${texts[`${join}switch`]} ${texts["popup.team.leave.last"]}`,
    mayJoin: true,
  },
  {
    who: "a player of another level",
    team: { suitable: false },
    warning: `${texts["overlays.team.notSuitable"]} ${texts["overlays.team.inviteRequired"]}`,
    mayJoin: false,
  },
  {
    who: "a guest of another level",
    team: { suitable: false, isPublic: false },
    isInvite: true,
    warning: texts[`${join}notSuitable`],
    mayJoin: true,
  },
  { who: "nobody's guest", team: { isPublic: false }, warning: texts[`${join}inviteNeeded`], mayJoin: false },
  { who: "a guest of a closed team", team: { isPublic: false }, isInvite: true, mayJoin: true },
  { who: "one too many", team: full, isInvite: true, warning: texts[`${join}full`], mayJoin: false },
  {
    who: "a player who has just left",
    refusal,
    warning: texts["popup.joinError.cooldownDays"].replace("{{days}}", "2"),
    mayJoin: false,
  },
])("tells $who how to get into a team", ({ team, hasTeam = false, warning, mayJoin, ...rest }) => {
  // What a case leaves out stays undefined, except `hasTeam`, which becomes false.
  const situation = { team: mapApiTeam(teamOf(1, team)), hasTeam, ...rest };
  // A case without `warning` expects undefined, that is, no text at all.
  expect(getJoinWarning(situation)).toBe(warning);
  expect(canJoin(situation)).toBe(mayJoin);
});
