/** Stand in for errors that reach the page's own hooks without an error object. */

export class UncaughtScriptError extends Error {
  override readonly name = "UncaughtScriptError";
}

export class UnhandledRejectionError extends Error {
  override readonly name = "UnhandledRejectionError";

  constructor(readonly reason?: unknown) {
    super(typeof reason === "string" ? reason : "");
  }
}
