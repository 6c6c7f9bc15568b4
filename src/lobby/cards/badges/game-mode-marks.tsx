/** The marks of the modes in which a game can be played today. */
import type { ReactNode } from "react";
import badges from "#ui-kit/badges/shared-badges.module.css";

export const ArcadeRoomIcon = ({ children }: { children?: ReactNode }) => (
  <div className={badges["arcade-room"]}>{children}</div>
);
export const MissionBadge = () => <div className={badges.mission} />;
export const MysteryLobbyBadge = () => <div className={badges.mystery} />;
export const SlotTourBadge = () => <div className={badges["slot-tour"]} />;
