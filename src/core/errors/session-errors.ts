/** Errors that keep the player out of the game, or throw them out of it. */
import type { UserBlockedData } from "#core/start/bootup-state.ts";

/** The server no longer speaks with an app as old as this one. */
export class UpdateRequiredError extends Error {
  override readonly name = "UpdateRequiredError";
}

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

/** This device has no account that it may open by itself: the player has to choose one. */
export class LoginRequiredError extends Error {
  override readonly name = "LoginRequiredError";
}

/** The player has withdrawn the app's rights at Apple, where the account's login comes from. */
export class AppleProfileInvalidError extends Error {
  override readonly name = "AppleProfileInvalidError";
}

export class UserBlockedError extends Error {
  override readonly name = "UserBlockedError";

  constructor(readonly data: UserBlockedData) {
    super();
  }
}
