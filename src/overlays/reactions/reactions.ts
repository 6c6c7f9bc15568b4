/** What the pages of this folder are written with. */
import type { On } from "#core/state/action-table.ts";
import type { Change } from "../ui-stacks.ts";
import type { UiFields, UiState } from "../ui-state.ts";

/** An action's line gives the changes that follow from it, in their order. */
export type Reactions = (on: On<UiState, readonly Change[]>) => void;

export const setField =
  <Field extends keyof UiFields>(field: Field, value: UiFields[Field]): Change =>
  (ui) =>
    ui.set(field, value);
