/** The framed picture of a game, in the shapes that its cards have. */
import type { ReactNode } from "react";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import defaultCard from "#styles/cards/default-card.module.css";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import type { GameRecord } from "../state/game-records.ts";
import type { GameCardType } from "../state/lobby-layout.ts";
import classes from "./card-picture.module.css";
import { Placeholder } from "./decorations/placeholder.tsx";

/** A game, or one high-roller level of it. */
export type CardGame = GameRecord & { gameMode?: GameMode; highrollerLevel?: number };

interface PictureProps {
  game: GameRecord;
  /** Under the progress of an install the picture is dark. */
  styleCSS: "card" | "card-incomplete";
}

/**
 * "mystery-highlight" is added here because it is a way to draw a card and not one of the lobby
 * layout's own card types.
 */
type ContainerProps = PictureProps & { gameCardType?: GameCardType | "mystery-highlight" };

/**
 * Chooses the picture's shape by the card type and passes the game and its style on.
 */
export function Container({ gameCardType, ...picture }: ContainerProps) {
  switch (gameCardType) {
    case "big":
      return <BigIcon {...picture} />;
    case "linked-jackpot-portrait":
    case "linked-jackpot-square":
      return <LinkedJackpotIcon {...picture} isPortrait={gameCardType === "linked-jackpot-portrait"} />;
    case "mystery-highlight":
      // The game is not passed on, so neither its picture nor its title gets into the markup.
      return <MysteryIcon />;
    // A missing type and each type without a case above get the square default card, so a type
    // added to GameCardType compiles without a case and looks like this.
    default:
      return <DefaultCard {...picture} />;
  }
}

/**
 * The game's id fills the token in the cache path, which gives each game its own entry. A null
 * icon URL is turned into undefined, and the placeholder carries the game's title.
 */
const SquareIcon = ({ game }: { game: GameRecord }) => (
  <CachedBackground
    src={game.iconSquareUrl ?? undefined}
    cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", game.id)}
    styleCSS="round-corners"
    placeholder={<Placeholder title={game.title} />}
  />
);

/**
 * The upright counterpart of SquareIcon, with its own icon and cache path. On a banner only the
 * top corners are round.
 */
const PortraitIcon = ({ game, isOnBanner = false }: { game: GameRecord; isOnBanner?: boolean }) => (
  <CachedBackground
    src={game.iconPortraitUrl ?? undefined}
    cachePath={replaceToken(ImageCachePaths.GAME_PORTRAIT_ICON, "gameId", game.id)}
    styleCSS={isOnBanner ? "round-corners-top" : "round-corners"}
    placeholder={<Placeholder title={game.title} />}
  />
);

interface DefaultCardProps {
  /**
   * Container passes only the two styles of PictureProps, so "sizeable" is for callers that use
   * DefaultCard directly.
   */
  game: GameRecord;
  /** A "sizeable" card is as wide as its holder. */
  styleCSS: PictureProps["styleCSS"] | "sizeable";
  /**
   * Drawn inside the frame, ahead of the picture in the markup.
   */
  children?: ReactNode;
}

export const DefaultCard = ({ game, styleCSS, children }: DefaultCardProps) => (
  <GoldenFrame>
    <div className={defaultCard[styleCSS]}>
      {children}
      <SquareIcon game={game} />
    </div>
  </GoldenFrame>
);

/**
 * The series name switches three things together: the frame's style, the class and the corners.
 * With a series, "card-incomplete" becomes "card-incomplete-series" and only the top corners are
 * round; without one the frame gets no style and the class stays as given.
 */
const BigIcon = ({ game, styleCSS }: PictureProps) => (
  <GoldenFrame styleCSS={game.linkedSeriesName}>
    <div className={classes[game.linkedSeriesName ? (`${styleCSS}-series` as const) : styleCSS]}>
      <PortraitIcon game={game} isOnBanner={!!game.linkedSeriesName} />
    </div>
  </GoldenFrame>
);

/**
 * The upright form has classes of its own, such as "card-linked-jackpot-portrait", while the
 * square one shares those of the default card. Unlike BigIcon, the upright form uses the banner
 * corners even when the game has no series name.
 */
const LinkedJackpotIcon = ({ game, styleCSS, isPortrait }: PictureProps & { isPortrait: boolean }) => (
  <GoldenFrame styleCSS={game.linkedSeriesName} linkedGameCardSize={isPortrait ? "portrait" : "square"}>
    <div className={isPortrait ? classes[`${styleCSS}-linked-jackpot-portrait`] : defaultCard[styleCSS]}>
      {isPortrait ? <PortraitIcon game={game} isOnBanner /> : <SquareIcon game={game} />}
    </div>
  </GoldenFrame>
);

/** Which game it is, the player doesn't know yet. */
const MysteryIcon = () => (
  <GoldenFrame>
    <div className={classes.mystery} />
  </GoldenFrame>
);
