import { List, Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

export type IncompleteGameStatus = "INSTALL_QUEUED" | "DOWNLOADING" | "EXTRACTING" | "ERROR";
export type LocalGameStatus = IncompleteGameStatus | "AVAILABLE" | "UPDATE_REQUIRED" | "NOT_AVAILABLE";

/** A game package on the device. Older ones bear the number of their revision, newer ones the version's id. */
export interface LocalGameVersion {
  folderName: string;
  gameVersionId?: number;
  revisionNumber?: number;
}

/** The game packages on this device, by game id. */
const initialState = Map<{
  incomplete: Map<number, IncompleteGameStatus>;
  sessionInstalledIds: List<number>;
  versions: Map<number, LocalGameVersion>;
  /** In bytes. */
  fileSizes: Map<number, number>;
  /** Installed, but no longer offered. */
  unavailableGameIds: List<number>;
  deletingGameIds: List<number>;
  /** The game that starts by itself once it is installed. */
  kickStartGameId: number | undefined;
}>({
  incomplete: Map(),
  sessionInstalledIds: List(),
  versions: Map(),
  fileSizes: Map(),
  unavailableGameIds: List(),
  deletingGameIds: List(),
  kickStartGameId: undefined,
});

export const localGameReducer = immutableReducer(initialState);
