import { selectIsBootupComplete } from "#core/start/bootup-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isListOf, isText } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import {
  inboundTaskProcessError,
  inboundTaskProcessStart,
  inboundTaskProcessSuccess,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectQueuedInboundTasks } from "./inbound-state.ts";

/**
 * Runs what waits for these targets, once the app is ready for it; `evenBeforeBootup` doesn't wait for that. Rejects for
 * a failed task only with `rethrow`.
 */
export const processInboundTasks =
  (targets: readonly string[], rethrow = false, evenBeforeBootup = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!evenBeforeBootup && !selectIsBootupComplete(getState())) return;
    const tasks = selectQueuedInboundTasks(getState()).filter(({ target }) => targets.includes(target));
    const runs = tasks.map((task) => dispatch(processTask(task)));
    await (rethrow ? Promise.all(runs) : Promise.allSettled(runs));
  };

const processTask =
  (task: InboundTask): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(inboundTaskProcessStart({ task }));
    if (dispatch(offerOtherAccount(task))) return;
    try {
      const { openInboundTarget } = await import("./inbound-target-thunks.ts");
      await dispatch(openInboundTarget(task));
    } catch (error) {
      dispatch(inboundTaskProcessError({ task }));
      throw error;
    }
    dispatch(inboundTaskProcessSuccess({ task }));
  };

/**
 * A message may be for other accounts than the one that plays. Gives whether it is: then the task is held until the
 * player has gone over to one of them, or doesn't want to.
 */
const offerOtherAccount =
  ({ target, params }: InboundTask): AppThunk<boolean> =>
  (dispatch, getState) => {
    const supportIds = params?.supportIds;
    const { supportId = "" } = selectCurrentUser(getState());
    if (!isListOf(isText)(supportIds) || supportIds.includes(supportId)) return false;
    const loginData = supportIds.flatMap((id) => LocalStore.getLoginDataForSupportId(id) ?? []);
    dispatch(UiActions.showPopup("push-login", { loginData, inboundTarget: target }));
    return true;
  };
