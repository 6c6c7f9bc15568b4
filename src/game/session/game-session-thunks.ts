/** The way out of a game. */
import type { AppThunk } from "#core/store/root-state.ts";
import { GamePlayActions } from "./game-play-actions.ts";

interface LeaveOptions {
  /** The player has had trouble enough: no offer on the way out. */
  suppressGameOutroBox?: boolean;
}

type Leave = (options?: LeaveOptions) => AppThunk;

const leave: Leave = () => (dispatch) => {
  dispatch(GamePlayActions.leaveStart());
  dispatch(GamePlayActions.leaveSuccess());
};

export const GameSessionThunks = { leave, leaveAndFetchOpenSession: leave };
