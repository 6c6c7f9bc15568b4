/*
 * Explains the two ways to earn points, a vote on Facebook and spins in the game, with what each
 * is worth under the battle's own settings. That holds only while the battle is active; in other
 * phases a text about the coming result takes its place.
 */
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { abbreviateNumber, formatMinutesToHours } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { convertSecondsToMinutes } from "#core/time/time-units.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { SlotBattleDetailsRecord, SlotBattleRecord } from "../../competition-records.ts";
import classes from "./vote-info.module.css";

interface VoteInfoProps {
  battle: SlotBattleRecord;
  details: SlotBattleDetailsRecord;
}

/** How players give points to a game. */
export function VoteInfo({ battle: { state, facebookPollUrl }, details }: VoteInfoProps) {
  // Stays above the early return, because React needs the same hooks in the same order when the
  // phase changes between renders.
  const dispatch = useAppDispatch();
  if (state !== "active") {
    return (
      <div className={classes["info-container"]}>
        <div className={classes["next-battle-text"]}>{t("overlays.slotbattle.result.coming.soon")}</div>
      </div>
    );
  }
  // Both factors are points per action. The text for spins needs the reverse, spins per point: a
  // spinFactor of 0.1 gives 1 / 0.1 = 10.
  const { facebookVoteFactor, spinFactor } = details.settings;
  const vote = () => {
    if (facebookPollUrl) UrlOpener.openExternalURL(facebookPollUrl);
    else dispatch(HelpLinks.openFacebookFanPage());
  };
  return (
    <div className={classes["info-container"]}>
      <div className={classes["facebook-container"]}>
        <TouchClick styleCSS="round-fb" onAction={vote} />
        <div>
          <strong>{t("overlays.slotbattle.voteOnFacebook")}</strong>
          <p>{t("overlays.slotbattle.voteFactor", { points: facebookVoteFactor })}</p>
          {!!details.lastUpdatedSecondsAgo && <p>({getLastUpdate(details.lastUpdatedSecondsAgo)})</p>}
        </div>
      </div>
      <div className={classes["spin-container"]}>
        <div>
          <strong>{t("overlays.slotbattle.vote.play")}</strong>
          <p>{t("overlays.slotbattle.gameFactor", { spins: abbreviateNumber(1 / spinFactor, 2) })}</p>
        </div>
        <div className={classes["spin-icon"]} />
      </div>
    </div>
  );
}

/**
 * Gets no zero, since the caller leaves the line out then. One minute has its own text and must be
 * tested before the wider range below 60. So 45 minutes are told in minutes, and 60 or more in
 * hours.
 */
function getLastUpdate(seconds: number) {
  const minutes = convertSecondsToMinutes(seconds);
  if (minutes === 1) return t("overlays.slotbattle.update.minute", { time: minutes });
  if (minutes < 60) return t("overlays.slotbattle.update.minutes", { time: minutes });
  return t("overlays.slotbattle.update.hours", { time: formatMinutesToHours(minutes) });
}
