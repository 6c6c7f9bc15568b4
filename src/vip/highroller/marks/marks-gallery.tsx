/*
 * Lays out the high-roller marks for viewing, one group for each kind. The keys of the object
 * given to a group reach its callback as the look to draw. The last group needs a store in which
 * game 7 belongs to bundle 1, because its icon looks the game up there instead of taking a level.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import diamonds from "./diamond-icon.module.css";
import { DiamondIcon } from "./diamond-icon.tsx";
import { HighrollerBadge } from "./highroller-badge.tsx";
import markers from "./meta-games-diamond-icon.module.css";
import { QuilloraMetaGamesDiamondIcon } from "./meta-games-diamond-icon.tsx";

/**
 * The values are levels. "locked" is no type of the badge, so it is drawn as "overlay-header" with
 * level 0.
 */
const plaques = { "slot-ui": 2, "overlay-header": 3, locked: 0 };

export default function HighrollerGallery() {
  return (
    <>
      <Specimens title="High rollers: plaques" of={plaques}>
        {(look) => (
          <HighrollerBadge
            type={look === "slot-ui" ? look : "overlay-header"}
            highrollerLevel={plaques[look]}
          />
        )}
      </Specimens>
      <Specimens title="High rollers: levels" of={diamonds}>
        {(look) => <DiamondIcon styleCSS={look} bundleLevel={2} />}
      </Specimens>
      <WithState
        change={(state) =>
          state.update("highrollerBundles", (bundles) => ({
            ...bundles,
            entities: new Map([[1, { id: 1, gameIds: [7], levelTickets: [] }]]),
            userBundles: new Map([[1, { highrollerBundleId: 1 }]]),
          }))
        }
      >
        <Specimens title="High rollers: games of competitions" of={markers}>
          {(look) => <QuilloraMetaGamesDiamondIcon styleCSS={look} gameId={7} />}
        </Specimens>
      </WithState>
    </>
  );
}
