/*
 * Shows the slot tour screens side by side, each over a state prepared for it. The states are
 * built once from the fixtures: a lobby with the tour's games, then a player on a tour or one
 * without. `screens` pairs a state with the element to draw, and the component wraps each pair in
 * a store of that state and a scene.
 */
import type { ReactNode } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import SlotToursHub from "./hub/slot-tours-hub.tsx";
import SlotToursMapOverlay from "./map/slot-tours-map-overlay.tsx";
import SlotToursLocked from "./notices/slot-tours-locked.tsx";
import SlotToursTutorial from "./notices/slot-tours-tutorial.tsx";
import { goalOf, reached, someTour, tourBonusOf, userTourOf, withSlotTours } from "./slot-tours-fixture.ts";

const pictures = "/pictures/tours/4";
const tour = {
  ...someTour,
  logoUrl: `${pictures}/emblem@2x.webp`,
  backgroundUrl: `${pictures}/shop@2x.webp`,
  mappedMainPictureUrl: `${pictures}/map3@2x.webp`,
  quilloraInfoBackgroundUrl: `${pictures}/shop@2x.webp`,
};
/**
 * Ids 11 to 13 are those that `goalOf` gives to goals 1 to 3, so each goal on the map finds its
 * game.
 */
const lobby = lobbyOf(
  [11, 12, 13].map((id) => gameOf(id, { iconSquareUrl: `/pictures/games/${id}/square@2x.webp` })),
);
/**
 * One goal of each kind: reached, under way with 4 of 10, and untouched.
 */
const goals = [goalOf(1, reached), goalOf(2, { amountCollected: 4, type: "bet_more" }), goalOf(3)];

/**
 * The default entity has no pictures, so the one with pictures replaces it under the same id.
 */
const onTour = withSlotTours({
  entities: new Map([[tour.id, tour]]),
  current: userTourOf(...goals),
  currentInitializationStatus: "READY",
})(lobby);
/**
 * "ERROR" is also the settled status of a player on no tour; the initial "INITIALIZING" would mean
 * that the answer is still awaited.
 */
const inHall = withSlotTours({ currentInitializationStatus: "ERROR" })(
  withPlayer({ tickets: 7, currentTicketsLimit: 20 })(lobby),
);

const hub = <SlotToursHub overlayType="slot-tours-hub" isInEnterTransition={false} />;
const map = <SlotToursMapOverlay />;

/**
 * The bonus scene lays the bonus over the state of a running tour. Two of its three goals are
 * open, so that bonus has `completed` false.
 */
const screens: Record<string, [state: RootState, screen: ReactNode]> = {
  "before a tour": [inHall, hub],
  "during a tour": [onTour, hub],
  "the map": [onTour, map],
  "the bonus": [withBonuses(tourBonusOf(...goals))(onTour), map],
  "the tutorial": [lobby, <SlotToursTutorial key="tutorial" />],
  locked: [lobby, <SlotToursLocked key="locked" />],
};

/**
 * `change` ignores the state it could build on and returns the prepared one, so no scene depends
 * on another.
 */
const SlotToursGallery = () =>
  Object.entries(screens).map(([name, [state, screen]]) => (
    <Scene key={name}>
      <WithState change={() => state}>{screen}</WithState>
    </Scene>
  ));

export default SlotToursGallery;
