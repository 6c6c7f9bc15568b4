/*
 * Builds the footer from parts that mostly read the store themselves, and decides which of them
 * appear. The flag handed down by the console swaps an empty spacer for the message area and adds
 * the bet controls. The name of the game state then chooses between messages and paytable buttons,
 * while the arcade room and the badge type settle what stands beside the credits. A touch on the
 * credits opens the coin packs, just as the shop button does.
 */
import { ArcadeRoomSelectors } from "#competitions/arcade-room/arcade-room-selectors.ts";
import { ArcadeLiveScore } from "#competitions/arcade-room/overlay/arcade-live-score.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameStateName } from "#game/bridge/game-wrapper-state.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { getInGameBadgeType } from "#overlays/ui-selectors.ts";
import { SavingPiggyBank } from "#shop/piggy-bank/saving-piggy-bank.tsx";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { Credits } from "#ui-kit/balance/credits.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { HighrollerLevelProgress } from "#vip/highroller/levels/highroller-level-progress.tsx";
import { HighrollerBadgeWrapper } from "#vip/highroller/marks/highroller-badge-wrapper.tsx";
import { BetControls } from "./bet-controls.tsx";
import classes from "./footer-bar.module.css";
import { FooterImage } from "./footer-image.tsx";
import { InGameBadge } from "./in-game-badge.tsx";
import { MessageField } from "./message-field.tsx";
import { PaytableButtons } from "./paytable-buttons.tsx";
import { ProgressBar } from "./progress-bar.tsx";
import { ShopButtons } from "./shop-buttons.tsx";

type FooterBarProps = {
  /** The app shows the messages and the bet too; otherwise the game does that by itself. */
  shouldShowEntirelyBrandedUI: boolean;
  /**
   * Passed straight on to the bet controls, so it has no effect when those aren't shown.
   */
  toggleBetSelect: () => void;
};

/** The strip below a game: what the player has, what the game says, and what is bet. */
export function FooterBar({ shouldShowEntirelyBrandedUI: isBranded, toggleBetSelect }: FooterBarProps) {
  const dispatch = useAppDispatch();
  // Only "tutorial" and "mystery" lead to a badge here. With another value, or inside an arcade
  // room, the highroller parts take the place.
  const badgeType = useAppSelector(getInGameBadgeType);
  const gameId = useAppSelector(selectGamePlayGameId);
  // Compared with undefined and not tested for truth, so that an id of 0 would still count as a
  // room.
  const isInArcadeRoom = useAppSelector(ArcadeRoomSelectors.currentlyPlayingArcadeRoomId) !== undefined;
  return (
    <div className={classes.strip}>
      <FooterImage styleCSS={isBranded ? "message-field" : "logo"} />
      <SavingPiggyBank />
      <div className={classes.left}>
        <ShopButtons />
        <TouchClick
          nodeName="div"
          sound="button"
          onAction={() => dispatch(ShopOverlayActions.showCoinpacks())}
        >
          <Credits styleCSS="slot-ui" />
        </TouchClick>
      </div>
      <div className={classes.badges}>
        <ArcadeLiveScore />
        {!isInArcadeRoom && (badgeType === "tutorial" || badgeType === "mystery") ? (
          <InGameBadge type={badgeType} />
        ) : (
          <>
            <HighrollerBadgeWrapper />
            <HighrollerLevelProgress gameId={gameId} />
          </>
        )}
      </div>
      {isBranded ? <MiddlePart /> : <div className={classes.spacer} />}
      <div className={classes.right}>
        <ProgressBar shouldShowEntirelyBrandedUI={isBranded} />
        {isBranded && <BetControls toggleBetSelect={toggleBetSelect} />}
      </div>
    </div>
  );
}

/**
 * Reads the game state in a component of its own, so a change from spinning to a shown win doesn't
 * by itself render the whole footer again. The hook stands inside the markup but runs on every
 * render, as hooks must.
 */
const MiddlePart = () => (
  <div className={classes.middle}>
    {useAppSelector(selectGameStateName) === "PaytableShown" ? <PaytableButtons /> : <MessageField />}
  </div>
);
