import { BenefitAppendix } from "#shop/deals/benefit-appendix.tsx";
import classes from "./purchased-vip-points.module.css";

/** Nothing for a purchase that brings none. */
export const PurchasedVipPoints = ({ vipPoints }: { vipPoints: number | null | undefined }) =>
  vipPoints ? (
    <div className={classes.points}>
      <BenefitAppendix vipPoints={vipPoints} />
    </div>
  ) : null;
