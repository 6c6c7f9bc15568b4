/*
 * Draws sample cards for the gallery, each in a store of its own so that the states can stand side
 * by side. Three tables of specimens say what differs from an ordinary installed game, and Card
 * turns an entry into a lobby state and the props of a LobbyGameCard. The last group shows
 * GameCard instead, once with a game that its lobby holds and once with an id that it lacks.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import { Specimens } from "#gallery/specimens.tsx";
import type { GameRecord } from "../state/game-records.ts";
import { gameOf, lobbyOf, withFeature } from "../state/lobby-fixture.ts";
import badges from "./badges/badges-gallery.module.css";
import { withInstall } from "./card-fixture.ts";
import { GameSpacer } from "./decorations/game-spacer.tsx";
import { GameCard } from "./game-card.tsx";
import { LobbyGameCard, type LobbyGameCardProps } from "./lobby-game-card.tsx";

/** With the pictures of the local game server. */
const game = (id: number, title: string, details: Partial<GameRecord> = {}) =>
  gameOf(id, {
    title,
    iconSquareUrl: `/pictures/games/${id}/square@2x.webp`,
    iconPortraitUrl: `/pictures/games/${id}/portrait@2x.webp`,
    ...details,
  });

/**
 * Whatever an entry sets besides the game and the status goes straight to LobbyGameCard as a prop.
 */
interface Specimen extends Partial<LobbyGameCardProps> {
  game: LobbyGameCardProps["game"];
  /**
   * Goes into the store, not to the card; an entry without it counts as AVAILABLE.
   */
  status?: LocalGameStatus;
}

/**
 * One entry for each look on the way through an install. Only the status differs in kind, so
 * "ready to play" can leave it out.
 */
const installs: Record<string, Specimen> = {
  "ready to play": { game: game(1, "Pickle Parliament") },
  "to be loaded": { game: game(2, "Captain Teapot"), status: "NOT_AVAILABLE" },
  "to be updated": { game: game(9, "Midnight Bakery"), status: "UPDATE_REQUIRED" },
  waiting: { game: game(10, "Crab Orchestra"), status: "INSTALL_QUEUED" },
  loading: { game: game(11, "Fox & Daughters"), status: "DOWNLOADING" },
  unwrapping: { game: game(12, "Rocket to Nowhere"), status: "EXTRACTING" },
  failed: { game: game(14, "Clover Street"), status: "ERROR" },
};

/**
 * Here the games are installed, and the record itself makes the difference: a level, the tags or
 * the mode. An empty list of tags also lacks "supports_canvas", so the game counts as one that the
 * device can't run.
 */
const doors: Record<string, Specimen> = {
  "opens at level 23": { game: game(16, "Llama Drama", { minLevelId: 23 }) },
  "for sale": { game: game(18, "Doughnut Galaxy", { minLevelId: 123_456_789 }) },
  "can't run here": { game: game(15, "Cactus Serenade", { tags: [] }) },
  "not finished yet": { game: game(57, "Teddy Bear Bank", { tags: ["supports_canvas", "beta"] }) },
  "with a boost": { game: { ...game(20, "Robot Picnic"), gameMode: "feature" } },
};

/**
 * The shapes that have a look of their own while loading or after a failure come twice, with the
 * same game, so that only the panel differs.
 */
const shapes: Record<string, Specimen> = {
  big: { game: game(13, "Ghosts of Room Nine"), gameCardType: "big" },
  "big, loading": {
    game: game(13, "Ghosts of Room Nine"),
    gameCardType: "big",
    status: "DOWNLOADING",
  },
  portrait: {
    game: game(5, "The Peacock's Prism", { linkedSeriesName: "prismVault" }),
    gameCardType: "linked-jackpot-portrait",
  },
  square: {
    game: game(21, "Dragon's Pantry", { linkedSeriesName: "emberVault" }),
    gameCardType: "linked-jackpot-square",
  },
  "square, failed": {
    game: game(21, "Dragon's Pantry", { linkedSeriesName: "emberVault" }),
    gameCardType: "linked-jackpot-square",
    status: "ERROR",
  },
  mystery: { game: game(3, "Honey Heist"), gameCardType: "mystery-highlight" },
};

/** Each card has a lobby of its own, in which it is the only game. */
function Card({ game, status = "AVAILABLE", ...card }: Specimen) {
  // The install status is laid over a lobby that already holds the game, and the feature over
  // both. The boosted state is used only for a game whose gameMode is "feature".
  const lobby = withInstall(game.id, status)(lobbyOf([game]));
  const boosted = withFeature({ gameId: game.id, maxbetFactor: 1.5 })(lobby);
  return (
    <WithState change={() => (game.gameMode === "feature" ? boosted : lobby)}>
      <GameSpacer>
        <LobbyGameCard game={game} gameMode="default" gameCardType="default" {...card} />
      </GameSpacer>
    </WithState>
  );
}

/**
 * The key of each entry is its caption and also the way back to its specimen. In the last group
 * 999 is in no lobby, so GameCard falls back to its default image.
 */
export default function CardsGallery() {
  return (
    <>
      {Object.entries({ "From the tap to the game": installs, "Not for all": doors, Shapes: shapes }).map(
        ([title, specimens]) => (
          <Specimens key={title} title={title} of={specimens}>
            {(name) => specimens[name] && <Card {...specimens[name]} />}
          </Specimens>
        ),
      )}
      <Specimens title="On other screens" of={{ known: 1, "not known": 999 }}>
        {(which) => (
          <WithState change={() => lobbyOf([game(1, "Pickle Parliament")])}>
            <div className={badges.card}>
              <GameCard gameId={which === "known" ? 1 : 999} onAction={() => {}} shouldShowFavourite />
            </div>
          </WithState>
        )}
      </Specimens>
    </>
  );
}
