/*
 * Ends a shortened list with a paragraph of clickable text, and leaves what follows to `onAction`.
 */
import { t } from "#core/i18n/i18n.ts";
import { TextClick } from "../controls/text-click.tsx";
import classes from "./show-more-button.module.css";

export const ShowMoreButton = ({ onAction }: { onAction?: () => void }) => (
  <p className={classes["show-more"]}>
    <TextClick onAction={onAction}>{t("overlays.friends.showMore")}</TextClick>
  </p>
);
