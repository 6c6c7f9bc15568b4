import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import classes from "./favourite-badge.module.css";

interface FavouriteBadgeProps {
  id: string;
  isFavourite: boolean;
  onToggleFavourite: () => void;
  /** Small cards keep more room for the tap on the game. */
  isGameCardSizeable?: boolean;
  /** For screens that scale themselves: the heart has one size in both layouts. */
  shouldUsePx?: boolean;
}

/** The heart on a game's card. */
export const FavouriteBadge = ({
  id,
  isFavourite,
  onToggleFavourite,
  isGameCardSizeable = false,
  shouldUsePx = false,
}: FavouriteBadgeProps) => (
  <div className={classes[isGameCardSizeable ? "badge-reduced-click-area" : "badge"]}>
    <ToggleClick
      id={id}
      styleCSS={shouldUsePx ? "favourite-badge-px" : "favourite-badge"}
      checked={isFavourite}
      onChange={onToggleFavourite}
      sound="favour"
    />
  </div>
);
