/** The tile of a game, for a `GameSpacer`: a tap plays the game, installs it first, or offers it for sale. */
import { memo, useEffect } from "react";
import { shallowEqual } from "react-redux";
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { HighrollerBundlesSlice } from "#vip/highroller/highroller-bundles-state.ts";
import type { GameCardType } from "../state/lobby-layout.ts";
import { LobbyThunks } from "../state/lobby-thunks.ts";
import type { CardGame } from "./card-picture.tsx";
import { type CardState, selectCardState } from "./card-selectors.ts";
import { GrayScale } from "./decorations/gray-scale.tsx";
import { IncompleteCard } from "./incomplete-card.tsx";
import { Touchable } from "./touchable.tsx";

export interface LobbyGameCardProps {
  game: CardGame;
  /** The mode in which a tap starts the game. */
  gameMode: GameMode;
  gameCardType?: GameCardType | "mystery-highlight";
  /** In the lobby's list, from 1. */
  position?: number;
  gameStartOrigin?: GameStartOrigin;
  /** Starts the game in place of the usual way, once it is installed. */
  startGame?: () => void;
  onDidMount?: () => void;
  hideJackpotBadge?: boolean;
}

export function LobbyGameCard(props: LobbyGameCardProps) {
  const cardState = useAppSelector(selectCardState(props.game.id), shallowEqual);
  return <Card {...props} {...cardState} />;
}

type CardProps = LobbyGameCardProps & CardState;

/** Each game that arrives gives the lobby new records of all games; only these changes are worth a new drawing. */
const isDrawnAlike = (before: CardProps, after: CardProps) =>
  before.game.id === after.game.id &&
  before.game.highrollerLevel === after.game.highrollerLevel &&
  DRAWN_PROPS.every((name) => before[name] === after[name]);

const DRAWN_PROPS = [
  "gameCardType",
  "gameMode",
  "gameStartOrigin",
  "onDidMount",
  "position",
  "startGame",
  "localGameStatus",
  "isPlayable",
  "isJackpot",
  "isDeviceSupported",
  "hideJackpotBadge",
] as const satisfies readonly (keyof CardProps)[];

const Card = memo(function Card(props: CardProps) {
  const { onDidMount, isDeviceSupported } = props;
  // The card tells once that it is there, whatever becomes of it later.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first drawing counts
  useEffect(() => onDidMount?.(), []);
  return (
    <ShrinkAnimation styleCSS="shrink-brightness-active">
      <ConditionalWrapper
        condition={!isDeviceSupported}
        wrapper={(content) => <GrayScale>{content}</GrayScale>}
      >
        <CardContent {...props} />
      </ConditionalWrapper>
    </ShrinkAnimation>
  );
}, isDrawnAlike);

function CardContent(props: CardProps) {
  const { game, gameMode, gameCardType, localGameStatus, isPlayable } = props;
  const dispatch = useAppDispatch();
  if (!isPlayable)
    return <Touchable {...props} onAction={() => dispatch(ShopOverlayActions.showGame(game.id))} />;
  switch (localGameStatus) {
    case "AVAILABLE":
      return <Touchable {...props} onAction={() => dispatch(play(props))} />;
    case "NOT_AVAILABLE":
      return <Touchable {...props} styleCSS="download" onAction={() => dispatch(kickstart(props))} />;
    case "UPDATE_REQUIRED":
      return <Touchable {...props} styleCSS="update" onAction={() => dispatch(kickstart(props))} />;
    default:
      return (
        <IncompleteCard
          game={game}
          gameMode={gameMode}
          gameCardType={gameCardType}
          status={localGameStatus}
        />
      );
  }
}

/** The level on the card counts as the player's choice, also level 0. */
const play =
  (card: LobbyGameCardProps): AppThunk =>
  (dispatch, getState) => {
    const { highrollerLevel } = card.game;
    if (isHighrollerBundlesFeatureEnabled(getState()) && highrollerLevel !== undefined) {
      dispatch(HighrollerBundlesSlice.actions.setHighrollerLevelToStartGame({ highrollerLevel }));
    }
    if (card.startGame) card.startGame();
    else dispatch(kickstart(card));
  };

const kickstart =
  ({ game, gameMode, position, gameStartOrigin = "lobby" }: LobbyGameCardProps): AppThunk =>
  (dispatch) => {
    if (gameStartOrigin === "highrollerLevelUp") dispatch(LobbyThunks.switchLobbyMode(true));
    dispatch(GameSessionThunks.kickstart({ gameId: game.id, gameStartOrigin, gameMode, position }));
  };
