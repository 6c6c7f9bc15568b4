/*
 * Folds its children away behind a label that opens and closes them. They stay mounted while
 * closed, so their effects run before the player ever opens the details; inert keeps them from
 * focus and touches meanwhile.
 */
import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./more-details.module.css";

/** What most players rarely need, folded away. */
export function MoreDetails({ children }: { children: ReactNode }) {
  // Local state: the details are closed again after each new mount.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <div className={classes[isOpen ? "open" : "closed"]}>
      <div className={classes.label}>
        <TouchClick nodeName="div" onAction={() => setIsOpen(!isOpen)}>
          {t(`overlays.preferences.account.${isOpen ? "fewerDetails" : "moreDetails"}`)}
          <i />
        </TouchClick>
      </div>
      <div className={classes.details} inert={!isOpen}>
        <div>{children}</div>
      </div>
    </div>
  );
}
