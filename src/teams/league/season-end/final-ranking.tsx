/*
 * Puts the footnotes for lucky promotions and lucky stays below a division's closing table. A
 * footnote appears when some team in the division has that result, not just the player's own.
 */
import { t } from "#core/i18n/i18n.ts";
import type { LeagueDivisionRecord } from "../../team-contest-records.ts";
import { DivisionRanking } from "../division/division-ranking.tsx";
import { hasLuckyResultInDivision } from "../league-division.ts";
import classes from "./final-ranking.module.css";

type FinalRankingProps = {
  division: LeagueDivisionRecord;
  tierKey?: string;
  ownTeamId?: number;
  /**
   * Chooses "counted" over "over" for the table. The bonus overlay leaves it out and so gets
   * "over".
   */
  isCounted?: boolean;
};

/** The last table of a season, with what its marks mean. */
export const FinalRanking = ({ division, isCounted = false, ...own }: FinalRankingProps) => (
  <>
    <DivisionRanking division={division} season={isCounted ? "counted" : "over"} {...own} />
    <div className={classes.footnotes}>
      {hasLuckyResultInDivision(division, "promotion") && (
        <p>{t("overlays.teamLeagues.bonus.luckyLoser.promote.footnote")}</p>
      )}
      {hasLuckyResultInDivision(division, "stay") && (
        <p>{t("overlays.teamLeagues.bonus.luckyLoser.stay.footnote")}</p>
      )}
    </div>
  </>
);
