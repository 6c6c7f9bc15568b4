import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { currentUserCreditUpdate } from "./current-user-actions.ts";
import { handleExperienceUpdate, handleLevelUp } from "./level-thunks.ts";

export const profileReactions: RealtimeReactions = {
  credits: newsWith("balance", isRecordWith({ credits: isNumber }), (dispatch, { credits }) => {
    dispatch(currentUserCreditUpdate({ credits }));
    GameWrapper.refreshBalance();
  }),
  experience_updated: newsWith(
    "level",
    isRecordWith({ data: isRecordWith({ xp: isNumber }) }),
    (dispatch, { data }) => dispatch(handleExperienceUpdate(data.xp)),
  ),
  level_up: news("level", (dispatch) => dispatch(handleLevelUp())),
};
