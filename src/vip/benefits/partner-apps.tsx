import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./partner-apps.module.css";

/** The status counts in the house's other apps, too: the last row leads to them. */
export function PartnerApps() {
  const dispatch = useAppDispatch();
  return (
    <TouchClick nodeName="div" onAction={() => dispatch(UiActions.showOverlay("partner-apps"))}>
      <div className={classes["partner-apps"]}>
        <span />
        {t("overlays.partnerApps.benefits")}
      </div>
    </TouchClick>
  );
}
