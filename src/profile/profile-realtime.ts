import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { currentUserCreditUpdate } from "./current-user-actions.ts";
import { handleExperienceUpdate, handleLevelUp } from "./level-thunks.ts";

export const profileReactions: RealtimeReactions = {
  credits(dispatch, { credits }: { credits: number }) {
    dispatch(currentUserCreditUpdate({ credits }));
    GameWrapper.refreshBalance();
  },
  experience_updated: (dispatch, { data }: { data: { xp: number } }) =>
    dispatch(handleExperienceUpdate(data.xp)),
  level_up: (dispatch) => dispatch(handleLevelUp()),
};
