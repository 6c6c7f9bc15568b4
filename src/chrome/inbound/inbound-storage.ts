/*
 * Keeps the queue of inbound tasks when the app is closed or the page is loaded anew. After a
 * change of the queue both lists are written afresh from the state: the tasks that outlive the app
 * to `LocalStore`, the other queued ones to `TabStore`. Restoring reads both lists back, once per
 * store, and has to come before the first such write, which would replace what is stored.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { TabStore } from "#core/storage/tab-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isListOf, isNullable, isOptional, isRecord, isRecordWith, isText } from "#core/utils/shapes.ts";
import {
  inboundTaskAdd,
  inboundTaskProcessError,
  inboundTaskProcessStart,
  inboundTaskProcessSuccess,
  inboundTasksRemoveMultiple,
  inboundTasksRestore,
} from "./inbound-actions.ts";
import type { InboundTask } from "./inbound-records.ts";
import { selectInboundTasksOfTab, selectPersistedInboundTasks } from "./inbound-state.ts";

export const isInboundTask = isRecordWith<InboundTask>({
  target: isText,
  value: isOptional(isText),
  params: isNullable(isRecord),
});

/**
 * The same name and check serve both storages.
 */
const INBOUND_TASKS = deviceKey("INBOUND_TASKS", isListOf(isInboundTask));

/** Whoever changes the queue calls it first: the link that opens the app comes before anything is read back. */
export const restoreInboundTasks = (): AppThunk => (dispatch, getState) => {
  if (getState().get("inbound").get("didRestore")) return;
  const ofTab = TabStore.get(INBOUND_TASKS.name, INBOUND_TASKS.isValue) ?? [];
  // Tasks of earlier runs come before those of the tab, and the reducer skips what is already
  // queued.
  dispatch(inboundTasksRestore({ tasks: [...LocalStore.getList(INBOUND_TASKS, []), ...ofTab] }));
};

export const inboundStorage: FeatureStorage = {
  beforeFirstScreen: (dispatch) => dispatch(restoreInboundTasks()),
  persist: actionTable((on) => {
    // Restoring isn't among these actions: what it has read is still stored.
    on(
      [
        inboundTaskAdd,
        inboundTaskProcessStart,
        inboundTaskProcessSuccess,
        inboundTaskProcessError,
        inboundTasksRemoveMultiple,
      ],
      (state) => {
        LocalStore.setList(INBOUND_TASKS, selectPersistedInboundTasks(state));
        TabStore.set(INBOUND_TASKS.name, selectInboundTasksOfTab(state));
      },
    );
  }),
};
