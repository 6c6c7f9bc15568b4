import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { HighlightData } from "../highlights-records.ts";
import { DirectionArrow } from "./direction-arrow.tsx";
import { HighlightText } from "./highlight-text.tsx";
import classes from "./lobby-game-highlight-content.module.css";

/** Points at the game that the player is to try, with the words of whoever has sent them there. */
export function LobbyGameHighlightContent({ gameId = 0, message }: HighlightData) {
  const slotName = useAppSelector(selectGameById(gameId))?.title ?? "";
  return (
    <DirectionArrow styles={classes} styleCSS="lobby-game">
      <HighlightText>
        <h2>{message || t("lobby.slot.highlight", { slotName })}</h2>
      </HighlightText>
    </DirectionArrow>
  );
}
