/*
 * Turns three kinds of realtime news into store updates: the credit balance, the experience points
 * and a level gained. The first two are declared with the shape their data must have; a level
 * gained carries no data that is used.
 */
import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { currentUserCreditUpdate } from "./current-user-actions.ts";
import { handleExperienceUpdate, handleLevelUp } from "./level-thunks.ts";

export const profileReactions: RealtimeReactions = {
  // What the player has, the server tells with the bonuses, too.
  credits: newsWith(
    "bonuses",
    isRecordWith({ credits: isNumber }),
    (dispatch, { credits }) => void dispatch(currentUserCreditUpdate({ credits, isPushed: true })),
  ),
  experience_updated: newsWith(
    "level",
    isRecordWith({ data: isRecordWith({ xp: isNumber }) }),
    (dispatch, { data }) => dispatch(handleExperienceUpdate(data.xp)),
  ),
  level_up: news("level", (dispatch) => dispatch(handleLevelUp())),
};
