/** Sends errors to the error-reporting service, with nothing in them that is the player's secret. */

/** What helps to find the fault, and harms nobody who reads it. */
export interface ErrorContext {
  appVersion?: string;
  platform?: string;
  model?: string;
  /** Numbers by which the support finds the player, and nobody else. */
  userId?: number;
  userDeviceId?: number;
  page?: string;
  /** The types of the last actions; what they carry stays here. */
  actions?: readonly string[];
}

export function reportError(error: Error, context: ErrorContext = {}) {
  const { name, message, stack } = error;
  const report = { name, message: withoutSecrets(message), stack: withoutSecrets(stack ?? ""), ...context };
  const address = import.meta.env.VITE_ERROR_REPORT_ADDRESS;
  if (address) navigator.sendBeacon(address, JSON.stringify(report));
  else console.error("[Error report]", report);
}

/** Texts of errors quote what has gone wrong: e-mail addresses, and links with tokens behind the "?". */
const withoutSecrets = (text: string) =>
  text.replace(/[\w.+-]+@[\w-]+(\.[\w-]+)+/g, "[e-mail]").replace(/\?[^\s"')]*=[^\s"')]*/g, "?…");
