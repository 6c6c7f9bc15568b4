/** The face of a card: the game's picture as one touch target, and the marks around it. */
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectReachedLevel } from "#game/session/bets/highroller-level.ts";
import type { GameStartOrigin } from "#game/session/game-session-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { LookOf } from "#styles/looks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { HighrollerBundleLevelIcon } from "#vip/highroller/marks/highroller-bundle-level-icon.tsx";
import type { GameCardType } from "../state/lobby-layout.ts";
import { LobbySelectors } from "../state/lobby-selectors.ts";
import { LobbyThunks } from "../state/lobby-thunks.ts";
import { selectUserGameById } from "../state/user-games-state.ts";
import { BetaLabel } from "./badges/beta-label.tsx";
import { FavouriteBadge } from "./badges/favourite-badge.tsx";
import { GameModeBadge } from "./badges/game-mode-badge.tsx";
import { JackpotBadge } from "./badges/jackpot-badge.tsx";
import { type CardGame, Container } from "./card-picture.tsx";
import { GameCardIcon } from "./decorations/game-card-icon.tsx";
import { PurchaseMarker } from "./purchase-marker.tsx";
import classes from "./touchable.module.css";

interface TouchableProps {
  game: CardGame;
  gameCardType?: GameCardType | "mystery-highlight";
  isPlayable: boolean;
  isJackpot: boolean;
  isDeviceSupported: boolean;
  hideJackpotBadge?: boolean;
  gameStartOrigin?: GameStartOrigin;
  /** What a tap does where the game can run. */
  onAction: () => void;
  /**
   * A class of this stylesheet, laid over the picture as a further mark. It is drawn only for a
   * playable game on a device that supports it, so a refused or unpurchased card doesn't also ask
   * for a download.
   */
  styleCSS?: LookOf<typeof classes>;
}

export function Touchable(props: TouchableProps) {
  const { game, gameCardType, isPlayable, isDeviceSupported, onAction, styleCSS } = props;
  const dispatch = useAppDispatch();
  // Takes the place of `onAction` on a device that can't run the game, whatever the caller passed,
  // so neither a start nor the shop is reached from such a card.
  const refuse = () => dispatch(UiActions.showPopup("game-not-supported", { gameId: game.id }));
  const isMystery = gameCardType === "mystery-highlight";
  // An omitted card type doesn't count as "default", so a card without one carries no purchase
  // marker even if the game isn't playable.
  const isOnPurchase = gameCardType === "default" && !isPlayable;
  return (
    <>
      <TouchClick nodeName="div" preventMouseMoveClicks onAction={isDeviceSupported ? onAction : refuse}>
        <Container game={game} gameCardType={gameCardType} styleCSS="card" />
        {isOnPurchase && <PurchaseMarker gameId={game.id} />}
        {!isMystery && <CardJackpotBadge {...props} />}
        {styleCSS && isPlayable && isDeviceSupported && <div className={classes[styleCSS]} />}
      </TouchClick>
      {!isMystery &&
        (isDeviceSupported ? <Badges {...props} isOnPurchase={isOnPurchase} /> : <GameCardIcon />)}
    </>
  );
}

/**
 * A linked series is enough for the badge, also when `isJackpot` is false, and its name picks the
 * look. `hideJackpotBadge` overrules both.
 */
const CardJackpotBadge = ({ game, isJackpot, hideJackpotBadge }: TouchableProps) =>
  !hideJackpotBadge &&
  (isJackpot || game.linkedSeriesName) && <JackpotBadge styleCSS={game.linkedSeriesName} />;

/** Beside the touch target, so that a tap on them doesn't start the game. */
function Badges({ game, gameStartOrigin, isOnPurchase }: TouchableProps & { isOnPurchase: boolean }) {
  const { id: gameId, highrollerLevel } = game;
  const dispatch = useAppDispatch();
  const isFavourite = useAppSelector(LobbySelectors.isGameVariantFavourite(game));
  // After a level-up the card shows the level in the player's own game record. Otherwise the
  // reached level wins, and the card's own level fills in only if there is none and the feature is
  // on. Because `??` passes over just null and undefined, a reached level of 0 would stand against
  // a card level of 3, and the `!!` below would then draw no icon.
  const levelOfStart = useAppSelector((state) =>
    gameStartOrigin === "highrollerLevelUp"
      ? selectUserGameById(gameId)(state)?.highrollerLevel
      : (selectReachedLevel(state, gameId) ??
        (isHighrollerBundlesFeatureEnabled(state) ? highrollerLevel : undefined)),
  );
  // Game and level together make a favourite, so both thunks get the pair. The badge's id is built
  // from the same two: game 7 at level 2 gives `7-2`, and without a level it gives `7-0`, while
  // the thunk still receives undefined.
  const { addFavourite, removeFavourite } = LobbyThunks;
  return (
    <>
      <GameModeBadge gameId={gameId} type="lobby" gameMode={game.gameMode}>
        {!!levelOfStart && !isOnPurchase && (
          <HighrollerBundleLevelIcon type="game-card" highrollerLevel={levelOfStart} />
        )}
      </GameModeBadge>
      <FavouriteBadge
        id={`${gameId}-${highrollerLevel ?? 0}`}
        isFavourite={isFavourite}
        onToggleFavourite={() =>
          dispatch((isFavourite ? removeFavourite : addFavourite)({ gameId, highrollerLevel }))
        }
      />
      {game.tags.includes("beta") && <BetaLabel />}
    </>
  );
}
