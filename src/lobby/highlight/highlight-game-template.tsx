/** One game on the whole screen: its card, what there is to say about it, and the way in. */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LinkedJackpotBanner } from "#ui-kit/frames/linked-jackpot-banner.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { GameCardGlow } from "../cards/decorations/game-card-glow.tsx";
import { GameSpacer } from "../cards/decorations/game-spacer.tsx";
import { LobbyGameCard } from "../cards/lobby-game-card.tsx";
import { highlightGameHide } from "../state/game-highlight-actions.ts";
import type { GameRecord, UserGameRecord } from "../state/game-records.ts";
import { LobbyThunks } from "../state/lobby-thunks.ts";
import { Content, ContentHighrollerLevelUp, ContentMystery } from "./contents.tsx";
import classes from "./highlight-game-template.module.css";

/**
 * What the screen needs to draw one game. The props go unchanged to the ground, the card and the
 * text, and each of them picks its own variant from them.
 */
export interface HighlightGameProps {
  game: GameRecord;
  gameMode: GameMode;
  gameStartOrigin: GameStartOrigin;
  /** Otherwise it has to be bought. */
  isPlayable: boolean;
  /**
   * May be missing; it is only passed on to the text part, never to the card.
   */
  localGameStatus?: LocalGameStatus;
  /** In place of the game's slogan. */
  customMessage?: string;
  /**
   * Read for a level-up alone, to name the level reached.
   */
  userGame?: UserGameRecord;
  isLobbyModeHighroller: boolean;
}

/**
 * Sets the ground behind a row of card and text. Closing only dispatches the hide; the component
 * keeps no state of its own and relies on its parent to take it off the screen.
 */
export function HighlightGameTemplate(props: HighlightGameProps) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.screen}>
      <Ground {...props} />
      <div className={classes.content}>
        <CloseButton
          shouldUseSimpleButton
          styleCSS="overlay"
          onAction={() => dispatch(highlightGameHide())}
        />
        <VerticallyCenteredBox>
          <div className={classes.row}>
            <Card {...props} />
            <Text {...props} />
          </div>
        </VerticallyCenteredBox>
      </div>
    </div>
  );
}

/**
 * A level-up is told by where the start comes from, not by the mode or the level of the user's
 * game.
 */
const isLevelUp = ({ gameStartOrigin }: HighlightGameProps) => gameStartOrigin === "highrollerLevelUp";
/**
 * A level-up outranks a mystery: with origin "highrollerLevelUp" and mode "mystery" this is false,
 * so card and text both treat the game as a level-up.
 */
const isMystery = (props: HighlightGameProps) => !isLevelUp(props) && props.gameMode === "mystery";

function Ground(props: HighlightGameProps) {
  const { game, isLobbyModeHighroller } = props;
  // Checked before the mystery, so in a high-roller lobby a mystery game gets the high-roller
  // ground while its card and text stay those of a mystery.
  if (isLobbyModeHighroller || isLevelUp(props)) return <div className={classes["bg-highroller"]} />;
  if (isMystery(props)) return <div className={classes["bg-mystery"]} />;
  // The cache path is made per game by putting the id into the pattern; a null image address
  // becomes undefined for the background.
  return (
    <div className={classes["bg-game"]}>
      <CachedBackground
        src={game.loadingImageUrl ?? undefined}
        cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", game.id)}
        styleCSS="semi-transparent"
      />
    </div>
  );
}

/**
 * Draws the game's card in one of two frames, with the banner of its jackpot series or with a
 * glow.
 */
function Card(props: HighlightGameProps) {
  const { game, gameMode, gameStartOrigin, isPlayable } = props;
  // Used only for a playable game; one that has to be bought gets the "default" card, even in
  // mystery mode.
  const playableType = isMystery(props) ? "mystery-highlight" : "big";
  const card = (
    <GameSpacer>
      <LobbyGameCard
        game={game}
        gameMode={gameMode}
        gameStartOrigin={gameStartOrigin}
        gameCardType={isPlayable ? playableType : "default"}
      />
    </GameSpacer>
  );
  // A mystery doesn't show its series: with linkedSeriesName set and mode "mystery" the plain
  // frame below is used. The series frame has no glow, even for a playable game.
  if (game.linkedSeriesName && !isMystery(props)) {
    return (
      <div className={classes["card-of-series"]}>
        {card}
        <LinkedJackpotBanner styleCSS={game.linkedSeriesName} />
      </div>
    );
  }
  return (
    <div className={classes.card}>
      {isPlayable && <GameCardGlow styleCSS="highlight-game" />}
      {card}
    </div>
  );
}

/**
 * Picks the words and the button's action in the order level-up, mystery, ordinary game. Only the
 * ordinary one looks at isPlayable, to choose between playing and the shop.
 */
function Text(props: HighlightGameProps) {
  const { game, gameMode, gameStartOrigin, isPlayable, localGameStatus } = props;
  const dispatch = useAppDispatch();
  // Shared by all three variants, so origin and mode reach the game session the same way from
  // each.
  const kickstart = () => {
    dispatch(GameSessionThunks.kickstart({ gameId: game.id, gameStartOrigin, gameMode }));
  };
  if (isLevelUp(props)) {
    const playAsHighroller = () => {
      // The lobby is switched first and the game started after it; a lobby already in high-roller
      // mode is left as it is.
      if (!props.isLobbyModeHighroller) dispatch(LobbyThunks.switchLobbyMode(true));
      kickstart();
    };
    return (
      <ContentHighrollerLevelUp
        gameTitle={game.title}
        highrollerLevel={props.userGame?.highrollerLevel}
        localGameStatus={localGameStatus}
        onAction={playAsHighroller}
      />
    );
  }
  if (isMystery(props)) return <ContentMystery localGameStatus={localGameStatus} onAction={kickstart} />;
  // The button's label and its action both hang on isPlayable and have to change together. An
  // empty customMessage gives way to the slogan too, because || skips it.
  return (
    <Content
      title={game.title}
      action={t(isPlayable ? "common.playNow" : "overlays.purchasableGame.buyAndPlay")}
      localGameStatus={localGameStatus}
      onAction={isPlayable ? kickstart : () => dispatch(ShopOverlayActions.showGame(game.id))}
    >
      {props.customMessage || game.slogan}
    </Content>
  );
}
