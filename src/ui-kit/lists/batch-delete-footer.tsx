import { t } from "#core/i18n/i18n.ts";
import { LabelButton } from "../controls/label-button.tsx";
import classes from "./batch-delete-footer.module.css";

type BatchDeleteFooterProps = {
  selectedItemsLength: number;
  onAction: () => void;
  /** Friends are removed, everything else is deleted. */
  origin?: "friends-list" | "screenshot-gallery";
};

/** The bar of a list's edit mode: how many entries are selected, and the way to be rid of them. */
export const BatchDeleteFooter = ({ selectedItemsLength, onAction, origin }: BatchDeleteFooterProps) => (
  <div className={classes.footer}>
    <span>
      {selectedItemsLength === 1
        ? t("overlays.ScreenshotPinwall.editmode.selected.singular")
        : t("overlays.ScreenshotPinwall.editmode.selected.plural", { number: selectedItemsLength })}
    </span>
    <LabelButton
      styleCSS="default-no-border"
      description={
        origin === "friends-list"
          ? t("overlays.teamMissionsOverview.team.menu.kick.button")
          : t("overlays.preferences.account.profile.removeWarning.confirm.browser")
      }
      buttonStyle="mini-trash-white"
      onAction={onAction}
    />
  </div>
);
