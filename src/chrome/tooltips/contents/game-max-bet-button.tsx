/*
 * Draws the translated maximum-bet hint in a bubble whose alignment is fixed to the center.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";

export const GameMaxBetButton = () => (
  <Label styleCSS="center">
    <div>
      <p>{t("game.maxBet.tooltip")}</p>
    </div>
  </Label>
);
