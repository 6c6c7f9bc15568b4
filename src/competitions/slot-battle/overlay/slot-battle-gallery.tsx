/*
 * Puts the overlay on show in three phases, each in a scene with its own state, built from the
 * same lobby by the fixture.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { withSlotBattle } from "../slot-battle-fixture.ts";
import SlotBattle from "./slot-battle.tsx";

/**
 * Both games need their pictures here: the square for the card, the scene for the background.
 */
const lobby = lobbyOf(
  [1, 2].map((id) =>
    gameOf(id, {
      iconSquareUrl: `/pictures/games/${id}/square@2x.webp`,
      loadingImageUrl: `/pictures/games/${id}/scene@2x.webp`,
    }),
  ),
);

/**
 * The votes are 900 seconds old, which makes 15 minutes.
 */
const SlotBattleGallery = () =>
  (["active", "processing", "finalised"] as const).map((state) => (
    <Scene key={state}>
      <WithState change={() => withSlotBattle({ state }, { lastUpdatedSecondsAgo: 900 })(lobby)}>
        <SlotBattle />
      </WithState>
    </Scene>
  ));

export default SlotBattleGallery;
