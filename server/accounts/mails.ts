/** The e-mails that the server "sends": it keeps them, and tells the link of each where it runs. */
import { randomBytes } from "node:crypto";

export interface Mail {
  to: string;
  /** Proves that whoever has it reads the mails of that address. Short enough to be typed by hand. */
  token: string;
  /** Opens the app, which then knows the token. */
  link: string;
  /** Only the device that has asked for the mail may use it, so that nobody can be lured into another's account. */
  deviceIdentifier: string;
}

const MS_BETWEEN_MAILS = 60_000;

export function createMails() {
  const sent: Mail[] = [];
  const lastSentAt = new Map<string, number>();
  return {
    /** Newest last. */
    sent,
    /** Until the device may have another one. */
    secondsUntilNext: (deviceIdentifier: string) =>
      Math.ceil(((lastSentAt.get(deviceIdentifier) ?? 0) + MS_BETWEEN_MAILS - Date.now()) / 1000),

    sendVerification(to: string, deviceIdentifier: string, origin: string) {
      const token = randomBytes(4).toString("hex");
      const link = `${origin}/?${new URLSearchParams({ target: "email", value: token })}`;
      lastSentAt.set(deviceIdentifier, Date.now());
      sent.push({ to, token, link, deviceIdentifier });
      console.info(`A mail for ${to}: ${link}`);
    },
    withToken: (token: unknown) => sent.find((mail) => mail.token === token),
  };
}
