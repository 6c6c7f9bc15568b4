/*
 * Draws one stair of the ladder: a medal, a title and a box for each tier record that belongs to
 * the tier's name. The player's place is matched twice, by name for the whole stair and by full
 * key for a single box, so the stair glows along with just the one part the team plays in. Whether
 * a tier is launched decides between team count and start date in a box, and between prizes and
 * top teams for the button on the elite stair.
 */
import { formatCredits, formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TierDivider } from "#ui-kit/avatars/tier-divider.tsx";
import { TierTitle } from "#ui-kit/avatars/tier-title.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { TierBadge } from "../../identity/tier-badge.tsx";
import {
  getTierDivider,
  type LeagueTierRecord,
  readTierKey,
  type TierName,
} from "../../team-contest-records.ts";
import { PrizeButton } from "../prize-bar.tsx";
import { isTierLaunched, TeamLeagueSelectors } from "../team-league-selectors.ts";
import { selectCurrentLeague, selectLeagueTiers } from "../team-league-state.ts";
import classes from "./ladder-tier.module.css";

/** One stair: a tier with its parts. That of the player's team glows. */
export function LadderTier({ tierName }: { tierName: TierName }) {
  const { tierKey: ownKey } = useAppSelector(selectCurrentLeague);
  // Filtered outside the selector on purpose of identity: a filter inside would return a new array
  // each time, which useSelector takes for a change and answers with another render.
  const tiers = useAppSelector(selectLeagueTiers).filter(
    ({ tierKey }) => readTierKey(tierKey).tierName === tierName,
  );
  const launchedNames = useAppSelector(TeamLeagueSelectors.launchedTierNames);
  // Without a single launched name, all medals keep the normal look. The inactive one is for a
  // tier that lags behind others: with only "novice" launched, "elite" is inactive, but with none
  // launched, both look open.
  const isOpen = launchedNames.length === 0 || launchedNames.includes(tierName);
  const isOwn = readTierKey(ownKey).tierName === tierName;
  // The elite button works from the first elite record, so it is absent as long as the store holds
  // none.
  return (
    <div className={classes.tier}>
      <div className={classes[isOpen ? "medal" : "medal-inactive"]}>
        <TierBadge tierName={tierName} />
      </div>
      <div className={classes[isOwn ? "background-box-active" : "background-box"]}>
        <div className={classes.title}>
          <TierTitle tierName={tierName} shouldRenderDivider={false} />
        </div>
        {tiers.map((tier) => (
          <div
            key={tier.tierKey}
            className={classes[tier.tierKey === ownKey ? "tier-info-box-active" : "tier-info-box"]}
          >
            <TierDivider tierName={tierName} divider={getTierDivider(tier.tierKey)} />
            <TierInfo {...tier} />
          </div>
        ))}
        {tierName === "elite" && tiers[0] && <TopTierButton tier={tiers[0]} />}
      </div>
    </div>
  );
}

/** How many teams play there, or when the first ones will. */
const TierInfo = (tier: LeagueTierRecord) => (
  <div className={classes[isTierLaunched(tier) ? "teams" : "start"]}>
    <p>
      {isTierLaunched(tier) ? formatCredits(tier.teamCount) : formatDate(readServerDate(tier.startsAt ?? 0))}
    </p>
    <p>{t(`overlays.teamLeagues.ladderOverview.${isTierLaunched(tier) ? "teams" : "start.launchPhase"}`)}</p>
  </div>
);

/** To the best teams, for those who aren't among them; until they play, to what there is to win. */
function TopTierButton({ tier }: { tier: LeagueTierRecord }) {
  const dispatch = useAppDispatch();
  // Read above the returns below, as hooks can't follow a conditional return.
  const { tierKey } = useAppSelector(selectCurrentLeague);
  // This test has to come first: until the tier is launched there are no top teams to show, so the
  // button leads to the prizes whatever tier the player is in.
  if (!isTierLaunched(tier)) return <PrizeButton />;
  // The full key is compared here, not the name read from it. The elite tier uses its bare name as
  // key, just as the overlay passes "elite" to DivisionOverview. These players have that ranking
  // in their own division view.
  if (tierKey === "elite") return null;
  return (
    <TouchClick
      styleCSS="round-info"
      onAction={() => dispatch(UiActions.showOverlay("team-leagues-elite-division"))}
    />
  );
}
