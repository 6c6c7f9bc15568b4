/*
 * Celebrates a level-up and lets the player collect its bonus. The bonus is looked up by its id,
 * and its level and claim state decide the look, the texts and the way out. The wish to play the
 * new highest bet is kept in the component until the claim, which hands it to a single thunk
 * together with the bonus id. Which bet is offered and which texts are shown is worked out by two
 * plain functions at the end.
 */
import { useState } from "react";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ConnectBonusClaims } from "#bonuses/connect-bonus-claims-thunks.ts";
import { BonusHooks } from "#bonuses/rewards/bonus-hooks.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectBets } from "#game/bridge/game-wrapper-selectors.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LevelStarPrestige } from "#ui-kit/avatars/level-star-prestige.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { AnimatedRays } from "#ui-kit/effects/animated-rays.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { CheckboxWithLabel } from "#ui-kit/toggles/checkbox-with-label.tsx";
import { HighrollerCornerDecoration } from "#vip/highroller/marks/highroller-corner-decoration.tsx";
import { selectCurrentUserLevel } from "../current-user-state.ts";
import { hasEarnedNewPrestigeGem, isLegendaryLevel, isLevelNumberRestarted } from "../legendary-levels.ts";
import classes from "./level-up.module.css";
import { LevelUpFeatures } from "./level-up-features.tsx";

/** The player has reached a new level. Only collecting its bonus ends the celebration, unless that has failed. */
export default function LevelUp({ bonusId }: OverlayProps<"level-up">) {
  const dispatch = useAppDispatch();
  const bonus = BonusHooks.useSelectById(bonusId);
  const highrollerLevel = useAppSelector(selectGameSessionHighrollerLevel);
  const isLobbyModeHighroller = useAppSelector(LobbySelectors.isLobbyModeHighroller);
  // A bonus that is not found or is of another type counts as none. The celebration is then left
  // out and the close button appears, so the player can still leave the screen.
  const levelUp = bonus?.type === "level_up" ? bonus : undefined;
  const look = levelUp && isLegendaryLevel(levelUp.userLevelId) ? "level-up-legendary" : "level-up";
  // Highroller mode in the lobby or a highroller level in the game session is enough for the
  // highroller background. The corner decoration asks for the session's level alone. With the
  // legendary look this makes four possible styles.
  const isHighroller = isLobbyModeHighroller || highrollerLevel > 0;
  return (
    <Background styleCSS={isHighroller ? `${look}-highroller` : look}>
      {highrollerLevel > 0 && <HighrollerCornerDecoration />}
      {(!levelUp || levelUp.hasClaimFailed) && (
        <CloseButton
          styleCSS="overlay"
          shouldUseSimpleButton
          onAction={() => dispatch(UiActions.hideOverlay("level-up", { bonusId }))}
        />
      )}
      {levelUp && <Celebration bonus={levelUp} />}
    </Background>
  );
}

/**
 * Mounted only once the bonus is known to be a level-up, so its hooks can count on a level.
 */
function Celebration({ bonus }: { bonus: BonusRecord<"level_up"> }) {
  const dispatch = useAppDispatch();
  // Off until the player ticks the checkbox. If no bet is ever offered there is no checkbox, and
  // the claim passes false.
  const [shouldSetNewMaxBet, setShouldSetNewMaxBet] = useState(false);
  const { id, userLevelId, claimState } = bonus;
  const newMaxBet = useAppSelector((state) => selectOfferedMaxBet(state, userLevelId));
  const isLegendary = isLegendaryLevel(userLevelId);
  // These are keys of texts, not the texts themselves; they are translated where they are
  // rendered.
  const { headline, description } = findTexts(bonus);
  return (
    <VerticallyCenteredBox>
      <div className={classes.content}>
        <div className={classes.stage}>
          <div className={classes["confetti-far"]} />
          <div className={classes.rays}>
            <AnimatedRays styleCSS={isLegendary ? "yellow" : "blue"} />
          </div>
          <div className={classes.star}>
            <LevelStarPrestige levelId={userLevelId} />
          </div>
          <div className={classes["confetti-near"]} />
        </div>
        <h1 className={classes.headline}>{t(headline)}</h1>
        <p className={classes[isLegendary ? "description-legendary" : "description"]}>{t(description)}</p>
        <LevelUpFeatures bonus={bonus} />
        <div className={classes.controls}>
          <Button
            styleCSS={claimState === "CLAIMABLE" ? "medium" : "medium-loading"}
            alternateKey="SPACEBAR"
            onAction={() => dispatch(ConnectBonusClaims.claimLevelUpAndSetMaxBet(id, shouldSetNewMaxBet))}
          >
            {t("common.claim")}
          </Button>
          {newMaxBet !== undefined && (
            <div className={classes["max-bet"]}>
              <CheckboxWithLabel
                id="setNewMaxbet"
                styleCSS="checkbox-small"
                checked={shouldSetNewMaxBet}
                onChange={() => setShouldSetNewMaxBet((isSet) => !isSet)}
              >
                {t("overlays.levelUp.setMaxBet", { maxBet: formatCredits(newMaxBet) })}
              </CheckboxWithLabel>
            </div>
          )}
        </div>
      </div>
    </VerticallyCenteredBox>
  );
}

/**
 * The highest bet of the running game, unless the player has bet it all along and it is the same as before. It is that
 * of the highest level that waits to be celebrated, and offered with that.
 */
function selectOfferedMaxBet(state: RootState, levelId: number) {
  // Nothing is offered outside a game or for a level below the current one. With the player at
  // 2001, the celebration of 1999 offers no bet, as a later level may already allow another.
  if (!CurrentGameSelectors.currentlyPlaying(state) || levelId < selectCurrentUserLevel(state)) return;
  const isNew = CurrentGameSelectors.newMaxBetOfLevel(state, levelId) !== undefined;
  // A player who already bets the most gains nothing from an unchanged limit. One who bets less
  // gets the offer even then: a limit that stays at 1,000,000 still brings the checkbox.
  if (!isNew && selectGameWrapper(state).isPlayingMaxBet) return;
  // The last bet counts as the highest, which holds as long as the game lists its bets in
  // ascending order. If the list is empty, the max bet of the current game takes its place.
  return selectBets(state).at(-1) ?? CurrentGameSelectors.maxBet(state);
}

/**
 * The order of the checks matters, since the first match wins. Levels with a gem, such as 1999,
 * are legendary too and would get the general legendary text if that came first.
 */
function findTexts({ userLevelId, milestoneCredits }: BonusRecord<"level_up">) {
  const congratulation = "overlays.teamMissionsOverview.mission.header.tooltip.congratulation";
  // Common levels keep the same texts even with milestone credits; those then show only among the
  // features.
  if (!isLegendaryLevel(userLevelId)) {
    return { headline: congratulation, description: "overlays.levelUp.description" } as const;
  }
  // A gem outranks a milestone: level 5995 with milestone credits still gets the gem's description
  // and the plain congratulation.
  if (hasEarnedNewPrestigeGem(userLevelId)) {
    return {
      headline: congratulation,
      description: "overlays.levelUp.legendary.prestige.gemEarned",
    } as const;
  }
  // Asked after the gem, so a level that met both conditions would be celebrated for its gem.
  if (isLevelNumberRestarted(userLevelId)) {
    return {
      headline: "overlays.levelUp.legendary.common.headline",
      description: "overlays.levelUp.legendary.welcome",
    } as const;
  }
  // Any other legendary level. Milestone credits change the headline only, and 0 counts as having
  // none.
  return {
    headline: milestoneCredits ? "overlays.levelUp.legendary.milestone.headline" : congratulation,
    description: "overlays.levelUp.legendary.description",
  } as const;
}
