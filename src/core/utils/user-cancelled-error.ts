/** The player called it off. That's no failure: whoever receives it ends silently. */
export class UserCancelledError extends Error {
  override name = "UserCancelledError";
  /** What the store or the sign-in service said, where it tells one way of cancelling from another. */
  readonly errorCode: number | undefined;

  constructor(message = "", errorCode?: number) {
    super(message);
    this.errorCode = errorCode;
  }
}
