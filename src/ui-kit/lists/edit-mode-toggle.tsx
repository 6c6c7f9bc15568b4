import { TouchClick } from "../controls/touch-click.tsx";

type EditModeToggleProps = { isInEditMode: boolean; onToggle: () => void };

/** Begins and ends the choice of entries of a list that shall go. */
export const EditModeToggle = ({ isInEditMode, onToggle }: EditModeToggleProps) => (
  <TouchClick styleCSS={isInEditMode ? "mini-check" : "mini-edit"} onAction={onToggle} />
);
