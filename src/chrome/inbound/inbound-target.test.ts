/*
 * Feeds message data to extractInboundTarget and pins which field wins when several are present.
 */
import { expect, it } from "vitest";
import { extractInboundTarget } from "./inbound-target.ts";

// In the fourth row the empty voucher_code still counts as present, so voucherCode "V" is never
// looked at.
it.each([
  [
    { target: "web", value: "a" },
    { target: "web", value: "a" },
  ],
  [{ target: "inbox" }, { target: "inbox", value: undefined }],
  [
    { target: "web", value: "a", voucherCode: "V" },
    { target: "voucher_code", value: "V" },
  ],
  [
    { target: "web", value: "a", voucher_code: "", voucherCode: "V" },
    { target: "web", value: "a" },
  ],
  [
    { voucher_code: "V", screenshot_id: "9" },
    { target: "pinwall", value: "9" },
  ],
])("finds in %j the target %j", (data, target) => {
  expect(extractInboundTarget(data)).toEqual(target);
});
