/** What a link, a push message, a message in the inbox or a piece of news asks the app to do. */
export interface InboundTask {
  /** One of `INBOUND_TARGETS`. What was made for a newer app may name another one. */
  target: string;
  /** Which game, screen, code … the target is about. */
  value?: string;
  params: Record<string, unknown> | null;
}

export const INBOUND_TARGETS = [
  "affiliate",
  "email",
  "fb_profile",
  "highroller_bundle",
  "in_app_link",
  "inbox",
  "invite_link",
  "link_bonus",
  "lobby_filter",
  "overlay",
  "pinwall",
  "popup",
  "screen",
  "team_link",
  "video",
  "voucher_code",
  "web",
] as const;

export type InboundTarget = (typeof INBOUND_TARGETS)[number];

/** What the app itself asks for. */
export const wayTo = (target: InboundTarget, value: string): InboundTask => ({ target, value, params: null });
