import type { ReactNode } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { CurrentGameSelectors } from "../../session/current-game-selectors.ts";
import classes from "./reels-middle.module.css";

/** Puts a celebration over the middle of the running game's reels. */
export function ReelsMiddle({ children }: { children: ReactNode }) {
  const supplier = useAppSelector(CurrentGameSelectors.currentlyPlayingGameVersion)?.supplier;
  return <div className={classes[supplier === "tessaline_play" ? "raised" : "default"]}>{children}</div>;
}
