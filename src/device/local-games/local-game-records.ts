/** The game packages on a device, and how far an install is. */
export type IncompleteGameStatus = "INSTALL_QUEUED" | "DOWNLOADING" | "EXTRACTING" | "ERROR";
export type LocalGameStatus = IncompleteGameStatus | "AVAILABLE" | "UPDATE_REQUIRED" | "NOT_AVAILABLE";

/** A game package on the device. Older ones bear the number of their revision, newer ones the version's id. */
export interface LocalGameVersion {
  folderName: string;
  gameVersionId?: number;
  revisionNumber?: number;
}
