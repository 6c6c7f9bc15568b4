/*
 * Lists the wins that a bonus is made up of, each with its game, date and credits, and lets the
 * player claim them in one go. useClaim supplies the bonus and the controls of the shell. The list
 * appears only for a bonus of type "synchronisation", since no other type is known to have wins.
 * Each row looks up its own game in the store. A row's key joins game and time, so several wins in
 * one game stay apart.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import type { BonusRecord } from "../bonus-records.ts";
import classes from "./synchronisation-bonus-popup.module.css";
import { useClaim } from "./use-claim.ts";

/** What games have won after the app had lost its server. */
export default function SynchronisationBonusPopup({ bonusId }: PopupProps<"synchronisation-bonus">) {
  const hide = UiActions.hidePopup("synchronisation-bonus", { bonusId });
  // The shell is drawn even without a bonus; useClaim then adds the close button.
  const { bonus, controls } = useClaim(bonusId, hide);
  return (
    <PopupShellNew styles={classes} styleCSS="popup-red-rays" {...controls}>
      <h2>{t("popups.synchronisationBonus.headline")}</h2>
      <p>{t("popups.synchronisationBonus.description")}</p>
      {bonus?.type === "synchronisation" && (
        <div className={classes.wins}>
          {bonus.wins.map((win) => (
            <Win key={`${win.gameId} ${win.wonAt}`} {...win} />
          ))}
        </div>
      )}
    </PopupShellNew>
  );
}

/**
 * The props are the element type of the record's wins, so a change to the record shows up here
 * when types are checked.
 */
function Win({ gameId, credits, wonAt }: BonusRecord<"synchronisation">["wins"][number]) {
  // The game may be missing from the store. The row then has neither title nor picture address,
  // but still shows date and credits, which come from the win itself.
  const game = useAppSelector(selectGameById(gameId));
  return (
    <div className={classes.box}>
      <div className={classes["game-icon"]}>
        <CachedImage
          src={game?.iconSquareUrl ?? undefined}
          cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", gameId)}
        />
      </div>
      <div className={classes.text}>
        <div>
          <b className={classes.bold}>
            {t("popups.synchronisationBonus.date", { date: formatDate(readServerDate(wonAt)) })}
          </b>
          {game?.title}
        </div>
        <div className={classes.amount}>
          <CreditsWithCoin credits={credits} />
        </div>
      </div>
    </div>
  );
}
