import { t } from "#core/i18n/i18n.ts";
import { GameSpacer } from "../../cards/decorations/game-spacer.tsx";
import classes from "./placeholder.module.css";

/** Fills the place of a card. */
export const Placeholder = ({ styleCSS }: { styleCSS: "blank" | "coming-soon" }) => (
  <GameSpacer>
    <div className={classes[styleCSS]}>
      {styleCSS === "coming-soon" && <span>{t("skyscraper.slotbattle.comingsoon")}</span>}
    </div>
  </GameSpacer>
);
