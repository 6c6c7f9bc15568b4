/*
 * Shows the small marks on a list entry's corner and the controls that end a shortened list. Both
 * tables hold finished elements, and the function children pick one by its key, so a new sample
 * needs only a new entry in a table.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import classes from "../controls/small-controls-gallery.module.css";
import { Badges } from "./badges.tsx";
import { MicroButton } from "./micro-button.tsx";
import { ShowMoreButton } from "./show-more-button.tsx";
import { ShowMoreContributors } from "./show-more-contributors.tsx";

/**
 * Buttons and badges share one table because both sit on the same corner. The buttons get no
 * `onAction`.
 */
const corners = {
  "micro-add": <MicroButton styleCSS="micro-add" />,
  "micro-notify": <MicroButton styleCSS="micro-notify" />,
  "micro-radio": <MicroButton styleCSS="micro-radio" />,
  "micro-radio-checked": <MicroButton styleCSS="micro-radio-checked" />,
  loading: <Badges styleCSS="loading" />,
  waiting: <Badges styleCSS="waiting" />,
  error: <Badges styleCSS="error" />,
};

/**
 * `showMore` is a required prop, so an empty function fills it; `ShowMoreButton` can do without
 * its handler.
 */
const ends = {
  ShowMoreButton: <ShowMoreButton />,
  ShowMoreContributors: (
    <ShowMoreContributors
      text={t("overlays.teamMissionsOverview.mission.ranking.showAll")}
      showMore={() => {}}
    />
  ),
};

export default function ListsGallery() {
  return (
    <>
      <Specimens title="On the corner of an entry" of={corners}>
        {(look) => <div className={classes.entry}>{corners[look]}</div>}
      </Specimens>
      <Specimens title="At the end of a short list" of={ends}>
        {(name) => ends[name]}
      </Specimens>
    </>
  );
}
