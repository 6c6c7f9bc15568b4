/** What an opened message asks for. It comes from the push service, and can hold anything. */
import { isRecord, textOf } from "#core/utils/shapes.ts";

export interface PushResponse {
  campaignId?: string;
  /** "push" or "inbox", for instance. */
  type?: string;
  target?: string;
  value?: string;
  /** The accounts that the message is for; all when there are none. */
  supportIds?: string[];
  voucherCode?: string;
  screenshot_id?: string;
}

const targetOf = (data: Record<string, unknown>): PushResponse => ({
  target: textOf(data.target),
  value: textOf(data.value),
  supportIds: data.support_ids ? textOf(data.support_ids)?.split(",") : undefined,
  voucherCode: textOf(data.voucher_code),
  screenshot_id: textOf(data.screenshot_id),
});

/** The phone's plugin wraps the message. One without data asks for nothing. */
export function toPushResponse(opened: unknown): PushResponse | undefined {
  const message = isRecord(opened) ? opened.message : undefined;
  if (!isRecord(message) || !isRecord(message.data)) return undefined;
  return { campaignId: textOf(message.campaignId), type: textOf(message.type), ...targetOf(message.data) };
}

/** What the player has tapped on in the browser's inbox. */
export function toInboxResponse(item: unknown): PushResponse | undefined {
  if (!isRecord(item) || !isRecord(item.data)) return undefined;
  return { campaignId: textOf(item.campaign_id), type: "inbox", ...targetOf(item.data) };
}
