/*
 * Chooses the text in the middle of the battle by its phase: the benefits at stake while it is
 * active, the winner once it is finalised, and a request for patience otherwise. `getBenefit`
 * words the stakes for winner and loser alike.
 */
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { getGameFeatureDescription } from "#core/i18n/text-builders.ts";
import type {
  SlotBattleGameSettings,
  SlotBattleRecord,
  SlotBattleSettings,
} from "../../competition-records.ts";
import classes from "./battle-text.module.css";

interface BattleTextProps {
  state: SlotBattleRecord["state"];
  settings: SlotBattleSettings;
  /** Of the game that leads; nothing while none does. */
  winnerTitle: string | undefined;
}

/** What it is about, and in the end who has won. */
export function BattleText({ state, settings, winnerTitle }: BattleTextProps) {
  if (state === "finalised") {
    // Level 1 shuts nobody out, so the key gets the ending ".unlocked" and the text adds that the
    // game is open to all.
    const isOpenForAll = settings.winningGame.minUserLevelId === 1;
    return (
      <div className={classes["text-container-finished"]}>
        {winnerTitle && (
          <Markup
            text={`overlays.slotbattle.result.winner${isOpenForAll ? ".unlocked" : ""}`}
            values={{ slotname: winnerTitle }}
          />
        )}
      </div>
    );
  }
  // "published" ends up here together with "processing". Two of the texts are shared with the
  // spin-off.
  if (state !== "active") {
    return (
      <div className={classes["text-container"]}>
        <h1>{t("overlays.slotbattle.evaluation.winner")}</h1>
        <p>
          {t("overlays.spinOff.preliminaryEnded.calculated")}
          {SPACE}
          {t("overlays.spinOff.preliminaryEnded.patience")}
        </p>
      </div>
    );
  }
  // An empty text means that the loser gets nothing, and the whole paragraph in brackets is left
  // out.
  const losersBenefit = getBenefit(settings.losingGame);
  return (
    <div className={classes["text-container"]}>
      <h1>{t("overlays.slotbattle.headline")}</h1>
      <p>
        {t("overlays.slotbattle.slot.winner")}
        {SPACE}
        {getBenefit(settings.winningGame)}
      </p>
      {losersBenefit && (
        <p className={classes["losing-game"]}>
          ({t("overlays.slotbattle.slot.looser")}
          {SPACE}
          {losersBenefit})
        </p>
      )}
    </div>
  );
}

/**
 * False and empty parts are filtered out before joining, so no stray comma remains. A game with
 * level 20 and no factors yields only the sentence about the level; with a factor as well, both
 * parts are separated by a comma.
 */
const getBenefit = ({ minUserLevelId, xpFactor, maxbetFactor }: SlotBattleGameSettings) =>
  [
    minUserLevelId > 1 && t("overlays.slotbattle.slot.benefit.levellocked", { level: minUserLevelId }),
    getGameFeatureDescription(xpFactor, maxbetFactor),
  ]
    .filter(Boolean)
    .join(", ");
