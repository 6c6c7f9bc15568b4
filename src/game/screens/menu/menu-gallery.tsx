/*
 * Shows the corners of the game in three moments side by side, each over its own background and
 * with its own changed state.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { RootState } from "#core/store/root-state.ts";
import { WithState } from "#core/store/store-fixture.tsx";
import indicators from "#styles/icons/indicator-icon.module.css";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import type { UiGameState } from "../ui-game-state.ts";
import { GameCorners } from "./game-corners.tsx";
import { InGameDrawer } from "./in-game-drawer.tsx";
import classes from "./menu-gallery.module.css";

/**
 * The given panels come last and so replace the fixture's own values. Gambling is supported so
 * that the menu includes its gamble row.
 */
const withPanels = (panels: Partial<UiGameState>) => (state: RootState) =>
  withGameInPlay({ brandedUI: { supportsGambling: true } })(state).update("uiGame", (ui) => ({
    ...ui,
    ...panels,
  }));

/**
 * The keys are titles and also decide what is drawn: "the drawer" is compared by name below, so
 * rename it in both places.
 */
const moments = {
  "all closed": withPanels({}),
  "the drawer": withPanels({ isDrawerFoldedOut: true }),
  "the menu": withPanels({ isMenuShown: true }),
};

export default function MenuGallery() {
  return Object.entries(moments).map(([title, moment]) => (
    <div
      key={title}
      className={classes.screen}
      style={{ backgroundImage: `url(${pictureUrl("bg-events")})` }}
    >
      <WithState change={moment}>
        {title === "the drawer" && (
          <InGameDrawer>
            <div className={indicators["slot-tours"]} />
            <div className={indicators["arcade-room"]} />
          </InGameDrawer>
        )}
        <GameCorners />
      </WithState>
    </div>
  ));
}
