import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isListOf, isNullable, isOptional, isRecord, isRecordWith, isText } from "#core/utils/shapes.ts";
import {
  inboundTaskAdd,
  inboundTaskProcessError,
  inboundTaskProcessSuccess,
  inboundTasksRemoveMultiple,
  inboundTasksRestore,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectPersistedInboundTasks } from "./inbound-state.ts";

export const isInboundTask = isRecordWith<InboundTask>({
  target: isText,
  value: isOptional(isText),
  params: isNullable(isRecord),
});

const INBOUND_TASKS = deviceKey("INBOUND_TASKS", isListOf(isInboundTask));

/** Whoever changes the queue calls it first: the link that opens the app comes before anything is read back. */
export const restoreInboundTasks = (): AppThunk => (dispatch, getState) => {
  if (getState().get("inbound").get("didRestore")) return;
  dispatch(inboundTasksRestore({ tasks: LocalStore.getList(INBOUND_TASKS, []) }));
};

export const inboundStorage: FeatureStorage = {
  beforeFirstScreen: (dispatch) => dispatch(restoreInboundTasks()),
  persist: actionTable((on) => {
    on(
      [inboundTaskAdd, inboundTaskProcessSuccess, inboundTaskProcessError, inboundTasksRemoveMultiple],
      (state) => LocalStore.setList(INBOUND_TASKS, selectPersistedInboundTasks(state)),
    );
  }),
};
