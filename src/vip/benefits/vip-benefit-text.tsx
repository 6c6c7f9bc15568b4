/*
 * Joins the icon and the phrase of one benefit, both looked up by the same key. It doesn't check
 * that the level has the benefit, so callers should pick keys that getVipLevelBenefits returns for
 * it.
 */
import { Markup } from "#core/i18n/markup.tsx";
import type { VipLevelRecord } from "../vip-records.ts";
import { BenefitBox, VipBenefitStyles } from "./benefit-box.tsx";
import { getVipBenefitText, type VipBenefitKey } from "./vip-benefits.ts";

type VipBenefitTextProps = { type: VipBenefitKey; immutableVipLevel: VipLevelRecord };

/** What a VIP level gives of one benefit. */
export const VipBenefitText = ({ type, immutableVipLevel }: VipBenefitTextProps) => (
  <BenefitBox styleCSS={VipBenefitStyles[type]}>
    <Markup {...getVipBenefitText(immutableVipLevel, type)} />
  </BenefitBox>
);
