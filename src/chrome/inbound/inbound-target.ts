interface InboundData {
  target?: string;
  value?: string;
  /** A voucher to redeem. Links and push messages spell it differently. */
  voucher_code?: string;
  voucherCode?: string;
  /** A screenshot to show on the pinwall. */
  screenshot_id?: string;
}

/** What a link or a push message is after: a screenshot before a voucher, and that before the target it names. */
export function extractInboundTarget(data: InboundData): Pick<InboundData, "target" | "value"> {
  if (data.screenshot_id) return { target: "pinwall", value: data.screenshot_id };
  const voucherCode = "voucher_code" in data ? data.voucher_code : data.voucherCode;
  if (voucherCode) return { target: "voucher_code", value: voucherCode };
  return { target: data.target, value: data.value };
}
