/** A game on a screen outside the lobby's grid: as wide as its holder, with a tap of the screen's own. */
import type { ReactNode } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { GameRecord } from "../state/game-records.ts";
import { GameSelectors } from "../state/game-selectors.ts";
import { selectGamesEntities } from "../state/game-state.ts";
import { LobbySelectors } from "../state/lobby-selectors.ts";
import { LobbyThunks } from "../state/lobby-thunks.ts";
import { BetaLabel } from "./badges/beta-label.tsx";
import { FavouriteBadge } from "./badges/favourite-badge.tsx";
import { DefaultCard } from "./card-picture.tsx";
import { DefaultImage } from "./decorations/default-image.tsx";
import { GameCardIcon } from "./decorations/game-card-icon.tsx";
import { GrayScale } from "./decorations/gray-scale.tsx";

interface GameCardProps {
  gameId?: number;
  /** Without it the card can't be touched. */
  onAction?: () => void;
  /**
   * Asks for the heart; it still stays away from a grey card and from one without an id.
   */
  shouldShowFavourite?: boolean;
  /**
   * Shows the label only when the game's tags include "beta".
   */
  shouldShowBetaLabel?: boolean;
  /** The card turns grey when this device can't run the game. */
  isShowingDeviceNotSupportedAllowed?: boolean;
  /** The card is small: the heart takes less room from it. */
  isGameCardSizeable?: boolean;
  /** For screens that scale themselves. */
  shouldUsePx?: boolean;
  /** What the screen lays over the card. */
  children?: ReactNode;
}

/**
 * The picture, the marks and the screen's own children lie in one wrapper, so all of them turn
 * grey together. The shrinking wrapper goes around that, and only when there is an action to tap
 * for.
 */
export function GameCard({
  gameId,
  onAction,
  shouldShowFavourite = false,
  shouldShowBetaLabel = false,
  isShowingDeviceNotSupportedAllowed = false,
  isGameCardSizeable,
  shouldUsePx,
  children,
}: GameCardProps) {
  // A missing id and an id that the lobby doesn't hold both end as undefined, and both get the
  // default image.
  const game = useAppSelector((state) =>
    gameId === undefined ? undefined : selectGamesEntities(state)[gameId],
  );
  // True also when the screen hasn't asked for the check, so the card then keeps its colours and a
  // tap runs the screen's action even for a game that can't run. The selector gives a plain
  // boolean, so a change elsewhere in the state doesn't draw the card again.
  const isDeviceSupported = useAppSelector(
    (state) =>
      !isShowingDeviceNotSupportedAllowed ||
      gameId === undefined ||
      !GameSelectors.notSupportedGameIds(state).includes(gameId),
  );
  return (
    <ConditionalWrapper
      condition={!!onAction}
      wrapper={(card) => <ShrinkAnimation styleCSS="shrink-brightness-active">{card}</ShrinkAnimation>}
    >
      <ConditionalWrapper condition={!isDeviceSupported} wrapper={(card) => <GrayScale>{card}</GrayScale>}>
        <GameCardImage game={game} onAction={onAction} isDeviceSupported={isDeviceSupported} />
        {!isDeviceSupported && <GameCardIcon />}
        {isDeviceSupported && shouldShowFavourite && gameId !== undefined && (
          <FavouriteGame gameId={gameId} isGameCardSizeable={isGameCardSizeable} shouldUsePx={shouldUsePx} />
        )}
        {isDeviceSupported && shouldShowBetaLabel && game?.tags.includes("beta") && <BetaLabel />}
        {children}
      </ConditionalWrapper>
    </ConditionalWrapper>
  );
}

interface GameCardImageProps {
  /** Missing when the app doesn't know the game. */
  game: GameRecord | undefined;
  onAction: (() => void) | undefined;
  isDeviceSupported: boolean;
}

/**
 * Decides what a tap does. An unknown game tells that it is unavailable, one that can't run here
 * is refused, and any other runs the action. Without an action none of these can be reached, not
 * even the popups.
 */
function GameCardImage({ game, onAction, isDeviceSupported }: GameCardImageProps) {
  const dispatch = useAppDispatch();
  // The hook above has to stay before this early return, as React needs the same hooks at each
  // render.
  if (!game) {
    return (
      <ConditionalWrapper
        condition={!!onAction}
        wrapper={(image) => (
          <TouchClick
            nodeName="span"
            preventMouseMoveClicks
            onAction={() => dispatch(UiActions.showPopup("game-unavailable"))}
          >
            {image}
          </TouchClick>
        )}
      >
        <DefaultImage />
      </ConditionalWrapper>
    );
  }
  // This popup gets the game's id, which the one for an unknown game can't offer.
  const refuse = () => dispatch(UiActions.showPopup("game-not-supported", { gameId: game.id }));
  // The touch area is a child of the known game's card, whereas around the default image it is the
  // wrapper.
  return (
    <DefaultCard game={game} styleCSS="sizeable">
      {onAction && (
        <TouchClick nodeName="span" preventMouseMoveClicks onAction={isDeviceSupported ? onAction : refuse} />
      )}
    </DefaultCard>
  );
}

interface FavouriteGameProps {
  gameId: number;
  isGameCardSizeable?: boolean;
  shouldUsePx?: boolean;
}

/** Here the game itself is the favourite, not one of its high-roller levels. */
function FavouriteGame({ gameId, ...looks }: FavouriteGameProps) {
  // The heart keeps no state of its own: a toggle changes the store, and the selector brings the
  // new answer back.
  const dispatch = useAppDispatch();
  const isFavourite = useAppSelector(LobbySelectors.isGameVariantFavourite({ id: gameId }));
  // Both thunks take the same argument, so the toggle only has to choose between them. For game 1,
  // not yet a favourite, that is addFavourite with gameId 1 and highrollerLevel 0.
  const { addFavourite, removeFavourite } = LobbyThunks;
  return (
    <FavouriteBadge
      {...looks}
      id={`${gameId}`}
      isFavourite={isFavourite}
      onToggleFavourite={() =>
        dispatch((isFavourite ? removeFavourite : addFavourite)({ gameId, highrollerLevel: 0 }))
      }
    />
  );
}
