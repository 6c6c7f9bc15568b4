/** Errors that end the player's session with the game server. */

export class MaintenanceError extends Error {
  override readonly name = "MaintenanceError";
}

/** The server doesn't know the player's login any more. */
export class UnauthorizedError extends Error {
  override readonly name = "UnauthorizedError";
}

/** The player has opened the game somewhere else. */
export class MultipleSessionsError extends Error {
  override readonly name = "MultipleSessionsError";
}
