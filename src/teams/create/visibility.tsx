/*
 * Offers open and closed as two radio buttons and dispatches the picked one as a boolean. It keeps
 * no state: the mark follows the isPublic prop.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { RadioClick } from "#ui-kit/toggles/radio-click.tsx";
import { TeamOperations } from "../teams-thunks.ts";
import classes from "./visibility.module.css";

/** Who may join the team. The choice acts at once. */
export function Visibility({ isPublic }: { isPublic: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.box}>
      <h2>{t("overlays.teamMissionsNoMember.create.accessability.title")}</h2>
      {([true, false] as const).map((isOpen) => {
        // The word goes into the id, the icon class and the translation key, so all of them must
        // change together: true gives "team-open" and "icon-lock-open".
        const way = isOpen ? "open" : "closed";
        return (
          <div key={way} className={classes.list}>
            <RadioClick
              id={`team-${way}`}
              checked={isPublic === isOpen}
              onChange={() => dispatch(TeamOperations.changeVisibility(isOpen))}
            >
              <span className={classes[`icon-lock-${way}`]}>
                {t(`overlays.teamMissionsNoMember.create.accessability.${way}.text`)}
              </span>
            </RadioClick>
          </div>
        );
      })}
    </div>
  );
}
