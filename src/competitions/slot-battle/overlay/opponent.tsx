/*
 * Shows one side of the battle as a game card whose marks and action depend on the phase. An
 * active battle starts the game in its own mode and marks the leader; a finalised one shows what
 * the game has gained or lost. In between, the card is bare and can't be pressed. All phases share
 * `Card`, which puts the game on its side.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { GameCardDecoration } from "#lobby/cards/decorations/game-card-decoration.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { LevelBadge } from "#ui-kit/avatars/level-badge.tsx";
import type { SlotBattleRecord, SlotBattleSettings } from "../../competition-records.ts";
import { ContestMarks } from "../../contest-marks.tsx";
import classes from "./opponent.module.css";

interface OpponentProps {
  gameId: number;
  /**
   * Also part of the class names, as in `leading-badge-left`, so the style sheet must know both
   * values.
   */
  side: "left" | "right";
  /** It leads, or has won. */
  isDominant: boolean;
  state: SlotBattleRecord["state"];
  settings: SlotBattleSettings;
}

/** One of the two games. It can't be played while the result is counted. */
export function Opponent({ gameId, side, isDominant, state, settings }: OpponentProps) {
  const dispatch = useAppDispatch();
  // Takes the mode first and returns the handler, so that nothing is dispatched while rendering.
  const play = (gameMode: GameMode) => () =>
    dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "slotBattle", gameMode }));
  if (state === "active") {
    return (
      <Card gameId={gameId} side={side} onAction={play("slot-battle")}>
        {isDominant && (
          <div className={classes.leading}>
            <div className={classes[`leading-badge-${side}`]}>{t("overlays.slotbattle.badge.leader")}</div>
          </div>
        )}
        <ContestMarks gameId={gameId} gameMode="slot-battle" styleCSS="default" />
      </Card>
    );
  }
  // Without an action the card can't be played; "published" is treated the same way.
  if (state !== "finalised") return <Card gameId={gameId} side={side} />;

  // If neither side dominates, both cards show the loser's settings.
  const { minUserLevelId, xpFactor, maxbetFactor } = settings[isDominant ? "winningGame" : "losingGame"];
  // The higher factor decides: 0 and 2 give 2, so the game starts as "feature"; 0 and 0 start it
  // as "default".
  const isBoosted = Math.max(xpFactor, maxbetFactor) > 1;
  return (
    <Card gameId={gameId} side={side} onAction={play(isBoosted ? "feature" : "default")}>
      {isDominant && <GameCardDecoration styleCSS="laurel" />}
      <ContestMarks
        gameId={gameId}
        gameMode="slot-battle"
        boosts={{ xpFactor, maxbetFactor }}
        styleCSS="default"
      />
      {minUserLevelId > 1 && <LevelBadge minLevelId={minUserLevelId} type="left" />}
    </Card>
  );
}

/**
 * Both are optional because a card without an action or marks is a valid phase.
 */
interface CardProps extends Pick<OpponentProps, "gameId" | "side"> {
  onAction?: () => void;
  children?: ReactNode;
}

/**
 * The favourite mark depends on the action too, so a card that can't be played doesn't offer it.
 */
const Card = ({ gameId, side, onAction, children }: CardProps) => (
  <div className={classes[side]}>
    <GameCard
      gameId={gameId}
      onAction={onAction}
      shouldShowFavourite={onAction !== undefined}
      shouldShowBetaLabel
      isShowingDeviceNotSupportedAllowed
    >
      {children}
    </GameCard>
  </div>
);
