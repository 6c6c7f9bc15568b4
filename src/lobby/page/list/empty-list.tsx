import { t } from "#core/i18n/i18n.ts";
import { getLobbyFilterEmptyTitle } from "#core/i18n/text-builders.ts";
import type { LobbyFilter } from "../../state/lobby-records.ts";
import classes from "./empty-list.module.css";

interface EmptyListProps {
  filter: LobbyFilter;
  /** Other games stand beside it. */
  isInFlow?: boolean;
}

/** What a filter without games has to say. */
export const EmptyList = ({ filter, isInFlow = false }: EmptyListProps) => (
  <div className={classes[isInFlow ? "in-flow" : "alone"]}>
    <h2>{getLobbyFilterEmptyTitle(filter)}</h2>
    {filter === "favourites" && <p>{t("lobby.filter.favourites.empty.text")}</p>}
    <div className={classes.picture} />
  </div>
);
