/*
 * Chooses the badge for a game's mode and draws it after the marks passed as children, in one
 * RightSide. A table maps each mode but the default to a component that receives the game's id and
 * the card type. The battle, mission and feature entries read the store themselves and draw
 * nothing while there is nothing to show. The card type decides whether timers are allowed, and
 * for boosts it is the look itself.
 */
import type { ComponentType, ReactNode } from "react";
import { SlotBattleBadge } from "#competitions/slot-battle/slot-battle-badge.tsx";
import { useSelectGameIdForSideWhenActive } from "#competitions/slot-battle/use-select-game-id-for-side-when-active.ts";
import { SpinOffBadge } from "#competitions/spin-off/spin-off-badge.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { GameFeatureSelectors } from "../../game-features/game-features-selectors.ts";
import { ArcadeRoomBadge } from "./arcade-room-badge.tsx";
import { FeaturedBadges } from "./featured-badges.tsx";
import { MissionBadge, MysteryLobbyBadge, SlotTourBadge } from "./game-mode-marks.tsx";
import { RightSide } from "./right-side.tsx";

interface BadgeProps {
  gameId: number;
  /** The cards of the lobby are small: their badges turn, and show no timers beside them. */
  type: "lobby" | "default";
}

interface GameModeBadgeProps extends BadgeProps {
  gameMode?: GameMode;
  /** Marks that stand above the mode's. */
  children?: ReactNode;
}

/**
 * The Record type demands an entry for each new GameMode. Some entries call hooks, so they have to
 * be rendered as elements and not called as functions: a change of mode then mounts another
 * component with its own hooks.
 */
const badges: Record<Exclude<GameMode, "default">, ComponentType<BadgeProps>> = {
  "arcade-room": ({ gameId, type }) => (
    <ArcadeRoomBadge gameId={gameId} allowToShowTimer={type === "default"} />
  ),
  mystery: MysteryLobbyBadge,
  "slot-battle": function BattleSide({ gameId, type }) {
    const side = useSelectGameIdForSideWhenActive(gameId);
    return side && <SlotBattleBadge styleCSS={side} allowToShowTimer={type === "default"} />;
  },
  "team-mission": function RunningMission() {
    // The mission is not looked up by game; the game's mode alone ties the badge to this card.
    return useAppSelector(TeamMissionSelectors.isMissionStartedOrCreated) && <MissionBadge />;
  },
  feature: function RunningFeature({ gameId, type }) {
    const gameFeature = useAppSelector(GameFeatureSelectors.perGameId).get(gameId);
    return gameFeature && <FeaturedBadges gameFeature={gameFeature} styleCSS={type} />;
  },
  "slot-tour": SlotTourBadge,
  "spin-off": ({ type }) => <SpinOffBadge allowToShowTimer={type === "default"} />,
};

/** Why a game is special today, at the corner of its card. */
export function GameModeBadge({ gameId, type, gameMode = "default", children }: GameModeBadgeProps) {
  // Keeps an empty RightSide off the card. With another mode the wrapper is drawn even if the
  // badge inside turns out empty.
  if (gameMode === "default" && !children) return null;
  const Badge = gameMode === "default" ? undefined : badges[gameMode];
  return (
    <RightSide>
      {children}
      {Badge && <Badge gameId={gameId} type={type} />}
    </RightSide>
  );
}
