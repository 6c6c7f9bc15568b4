/*
 * Draws the top part of a finished season: the headline with the team's place, the season's dates
 * and the medals of the tiers. It gets its data through props alone, so the league tab, the bonus
 * overlay and the gallery can feed it from different sources.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getRelegationText } from "#core/i18n/text-builders.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { TierBadge } from "../../identity/tier-badge.tsx";
import { type RelegationType, readTierKey } from "../../team-contest-records.ts";
import { getLuckyMark } from "../league-division.ts";
import classes from "./season-result-header.module.css";

export interface SeasonResult {
  /** The season's. */
  name: string;
  /**
   * Both times are strings in a form that readServerDate takes, and are shown as dates.
   */
  startTime: string;
  endTime: string;
  /** The team's. */
  teamName: string;
  rank: number;
  /**
   * Decides the row of medals. A promotion from "apprentice_1" to "challenger_2" shows the old
   * medal, "circle-up" and the new medal; "stay" shows just the medal of nextTierKey.
   */
  relegationType: RelegationType;
  currentTierKey?: string | null;
  nextTierKey?: string | null;
  /**
   * Adds the footnote mark to the headline and a line beside the medals. With a relegation it has
   * no effect on either.
   */
  lucky?: boolean;
}

/**
 * Ranks 1 to 3 of the elite tier get the rays; rank 4 there, or rank 1 in another tier, does not.
 */
const ELITE_WINNERS = 3;

/** What a season has brought the team. */
export function SeasonResultHeader(season: SeasonResult) {
  const { rank, relegationType, currentTierKey, nextTierKey, lucky, teamName } = season;
  return (
    <div className={classes.result}>
      {currentTierKey === "elite" && rank <= ELITE_WINNERS && <AnimatedRays styleCSS="yellow-rotated" />}
      <h1>
        <Markup
          {...getRelegationText(relegationType, rank, nextTierKey ?? "", teamName)}
          spans={{ rank: (words) => <span className={classes.rank}>{words}</span> }}
        />
        {getLuckyMark({ lucky, result: relegationType })}
      </h1>
      <p className={classes.season}>
        {t("overlays.teamLeagues.divisionOverview.seasonNumber", { seasonName: season.name })}
        <span>{`${formatDate(readServerDate(season.startTime))} - ${formatDate(readServerDate(season.endTime))}`}</span>
      </p>
      <div className={classes.tiers}>
        {relegationType !== "stay" && (
          <>
            <Medal tierKey={currentTierKey} />
            <div className={classes[relegationType === "promotion" ? "circle-up" : "circle-down"]} />
          </>
        )}
        <Medal tierKey={nextTierKey} />
        {lucky && relegationType !== "relegation" && (
          <p className={classes["lucky-loser-text"]}>
            {t(`overlays.teamLeagues.bonus.luckyLoser.${relegationType === "stay" ? "stay" : "promote"}`)}
          </p>
        )}
      </div>
    </div>
  );
}

function Medal({ tierKey }: { tierKey: string | null | undefined }) {
  // Without a tierName the box stays in the row, but empty.
  const { tierName, divider } = readTierKey(tierKey);
  return (
    <div className={classes.medal}>
      {tierName && (
        <TierBadge tierName={tierName} divider={divider} dividerPosition="text" shouldRenderTitle />
      )}
    </div>
  );
}
