/*
 * Draws one button of the lobby's filter bar and reports taps through onAction; which filter is
 * selected is the parent's business.
 */
import { getLobbyFilterButtonText } from "#core/i18n/text-builders.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { LobbyFilter } from "../../state/lobby-records.ts";
import classes from "./filter-icon.module.css";

interface FilterIconProps {
  type: LobbyFilter | "search";
  /** The selected one. */
  lobbyFilter: LobbyFilter;
  onAction: () => void;
}

/**
 * The type is class name, label source and comparison value in one; search goes without a label.
 */
export const FilterIcon = ({ type, lobbyFilter, onAction }: FilterIconProps) => (
  <div className={classes[type === lobbyFilter ? "active" : "inactive"]}>
    <TouchClick onAction={onAction} sound="button">
      <span className={classes[type]} />
      {type !== "search" && <span className={classes.label}>{getLobbyFilterButtonText(type)}</span>}
    </TouchClick>
  </div>
);
