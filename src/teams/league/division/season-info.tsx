/*
 * Prints the name of the season and, only if both its start and its end are known, the two dates;
 * the record may be partial, so a missing name becomes an empty string.
 */
import { formatDate, formatTime } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import type { LeagueSeasonRecord } from "../../team-contest-records.ts";
import classes from "./season-info.module.css";

/**
 * Joins date and time of day with a space. It takes no missing value, so both times are checked
 * before it is called.
 */
const toText = (time: string) =>
  `${formatDate(readServerDate(time))} ${formatTime(readServerDate(time), true)}`;

/** Which season it is, and how long it lasts. */
export const SeasonInfo = ({ season }: { season: Partial<LeagueSeasonRecord> }) => (
  <div className={classes.season}>
    <p>{t("overlays.teamLeagues.divisionOverview.seasonNumber", { seasonName: season.name ?? "" })}</p>
    {season.startTime && season.endTime && (
      <p className={classes.dates}>
        {t("overlays.teamLeagues.divisionOverview.seasonDate", {
          startTime: toText(season.startTime),
          endTime: toText(season.endTime),
        })}
      </p>
    )}
  </div>
);
