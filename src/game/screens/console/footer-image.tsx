/*
 * Draws two coloured wings and an extension behind the footer, in a light or a dark variant.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { selectGameBackgroundColor } from "#overlays/ui-selectors.ts";
import classes from "./footer-image.module.css";

/** The wings behind the footer, in the game's own colour. */
export function FooterImage({ styleCSS }: { styleCSS: "message-field" | "logo" }) {
  // A style takes undefined for "not set" but its type doesn't allow null, so null is converted.
  const backgroundColor = useAppSelector(selectGameBackgroundColor) ?? undefined;
  // Adds a suffix to the class name, so "logo" becomes "logo-dark". The stylesheet needs both
  // variants of both styles.
  const isDark = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  return (
    <div className={classes[isDark ? (`${styleCSS}-dark` as const) : styleCSS]}>
      <div className={classes.extension} />
      <div className={classes.wings}>
        <span style={{ backgroundColor }} />
        <span style={{ backgroundColor }} />
      </div>
    </div>
  );
}
