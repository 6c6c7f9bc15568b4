/*
 * Shows the app version and the player's support id on one line, both read straight from the
 * store. The id goes through SupportId, while the version is printed as it is. The {" "} pieces
 * keep the spaces that JSX would drop at line ends.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { SupportId } from "#ui-kit/badges/support-id.tsx";
import classes from "./app-info.module.css";

/** What the support asks for. */
export function AppInfo() {
  const { appVersion } = useAppSelector(selectSystem);
  const { supportId } = useAppSelector(selectCurrentUser);
  return (
    <div className={classes.info}>
      {t("overlays.preferences.appVersion")} <strong>{appVersion}</strong>{" "}
      {t("overlays.preferences.supportId")}{" "}
      <strong>
        <SupportId id={supportId} />
      </strong>
    </div>
  );
}
