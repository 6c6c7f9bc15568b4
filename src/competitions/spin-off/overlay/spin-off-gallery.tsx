/*
 * Shows the whole overlay once for each of the three phases of a contest, with the same games and
 * terms.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { gameOf, lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { withSpinOff } from "../spin-off-fixture.ts";
import SpinOff from "./spin-off.tsx";

const gameIds = [1, 2, 3, 4, 9, 12];
const lobby = lobbyOf(
  gameIds.map((id) => gameOf(id, { iconSquareUrl: `/pictures/games/${id}/square@2x.webp` })),
);
/**
 * The scores by place are 900, 6,400, 5,300, 4,200, 3,100 and 2,000: no ties, and unsorted, so the
 * reordering at the end is visible.
 */
const results = gameIds.map((gameId, place) => ({ gameId, score: 900 + ((place * 5) % 6) * 1100 }));
const terms = { results, gameIds, kickoutLosingGame: true, awardsBonus: true, winningXpFactor: 2 };

const SpinOffGallery = () =>
  (["started", "preliminary_ended", "ended"] as const).map((state) => (
    <Scene key={state}>
      <WithState change={() => withSpinOff({ ...terms, state })(lobby)}>
        <SpinOff />
      </WithState>
    </Scene>
  ));

export default SpinOffGallery;
