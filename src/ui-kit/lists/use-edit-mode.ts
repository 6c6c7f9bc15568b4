import { useCallback, useState } from "react";

/**
 * The edit mode of a list, in which the player chooses entries that shall go. Nothing stays chosen when the list has
 * changed meanwhile, as `hasChanged` tells by what is known of it: the player shall see what goes.
 */
export function useEditMode<Id extends string | number, Known>(
  known: Known,
  hasChanged: (before: Known, now: Known) => boolean,
) {
  const [isInEditMode, setIsInEditMode] = useState(false);
  const [selectedIds, setSelectedIds] = useState<readonly Id[]>([]);
  const [before, setBefore] = useState(() => known);
  if (known !== before) {
    setBefore(() => known);
    if (hasChanged(before, known)) setSelectedIds([]);
  }
  const setEditMode = (isOn: boolean) => {
    setIsInEditMode(isOn);
    setSelectedIds([]);
  };
  const toggleSelected = useCallback(
    (id: Id) =>
      setSelectedIds((selected) =>
        selected.includes(id) ? selected.filter((each) => each !== id) : [...selected, id],
      ),
    [],
  );
  return {
    isInEditMode,
    toggleEditMode: () => setEditMode(!isInEditMode),
    /** The answer to a deletion may come when the player has long left. */
    leaveEditMode: () => setEditMode(false),
    selectedIds,
    toggleSelected,
  };
}
