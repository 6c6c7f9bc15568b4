/*
 * Lays out the highlight screen once for each entry of a table of named offers. An entry holds
 * just the props that differ, spread last over the defaults of a plain playable game. WithState
 * gets the lobby and the install status to match, because the template hands no install status to
 * its card, only to the text beside it.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { withInstall } from "../cards/card-fixture.ts";
import { gameOf, lobbyOf } from "../state/lobby-fixture.ts";
import { type HighlightGameProps, HighlightGameTemplate } from "./highlight-game-template.tsx";

/** With the pictures of the local game server. */
const game = gameOf(2, {
  title: "Captain Teapot",
  slogan: "Full steam to the Sugar Isles.",
  iconSquareUrl: "/pictures/games/2/square@2x.webp",
  iconPortraitUrl: "/pictures/games/2/portrait@2x.webp",
  loadingImageUrl: "/pictures/games/2/scene@2x.webp",
});

/**
 * The name serves as React key as well, so it has to be unique.
 */
const offers: Record<string, Partial<HighlightGameProps>> = {
  "to play": {},
  "with a message": { customMessage: "Your first spins are waiting in Captain Teapot!" },
  "on its way": { localGameStatus: "DOWNLOADING" },
  "to buy": { isPlayable: false },
  "of a series": { game: { ...game, linkedSeriesName: "emberVault" } },
  mystery: { gameMode: "mystery" },
  "for high rollers": { isLobbyModeHighroller: true },
  "a new high-roller level": {
    gameStartOrigin: "highrollerLevelUp",
    userGame: { gameId: 2, highrollerLevel: 2 },
  },
};

const HighlightGallery = () =>
  Object.entries(offers).map(([name, offer]) => {
    // Compares with false because most offers leave isPlayable undefined and count as playable:
    // "to buy" gets 99, "to play" gets 1.
    const minLevelId = offer.isPlayable === false ? 99 : 1;
    const install = withInstall(game.id, offer.localGameStatus ?? "AVAILABLE");
    return (
      <WithState key={name} change={() => install(lobbyOf([{ ...game, minLevelId }]))}>
        <Scene>
          <HighlightGameTemplate
            game={game}
            gameMode="default"
            gameStartOrigin="lobby"
            isPlayable
            localGameStatus="AVAILABLE"
            isLobbyModeHighroller={false}
            {...offer}
          />
        </Scene>
      </WithState>
    );
  });

export default HighlightGallery;
