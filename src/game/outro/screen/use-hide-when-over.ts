import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { GameOutroThunks } from "../game-outro-thunks.ts";

/** An offer that has become pointless takes the outro along. */
export function useHideWhenOver(isOver: boolean, gameId: number) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isOver) dispatch(GameOutroThunks.hideAfterLeaveSuccess(gameId));
  }, [isOver, gameId, dispatch]);
}
