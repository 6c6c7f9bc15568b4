import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import classes from "./upgrade.module.css";

/** Offers a VIP the coin pack that leads to the next level. Nothing in the highest one. */
export function Upgrade() {
  const dispatch = useAppDispatch();
  const nextLevel = useAppSelector(VipSelectors.nextLevel);
  if (!nextLevel?.cashBackPercent) return null;
  return (
    <div className={classes.upgrade}>
      {t("overlays.profile.vip.monthlyBonus.upgrade.info")}
      <Button onAction={() => dispatch(UiActions.showPopup("shop-vip-upgrade", { shopType: "VIP_UPGRADE" }))}>
        {t("overlays.profile.vip.monthlyBonus.upgrade.button")}
      </Button>
    </div>
  );
}
