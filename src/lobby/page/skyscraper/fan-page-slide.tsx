/*
 * Shows a plain slide with a line of text; a tap anywhere on it dispatches the thunk that opens
 * the Facebook fan page.
 */
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./fan-page-slide.module.css";

/** Fills the carousel's place when nothing special goes on. */
export function FanPageSlide() {
  const dispatch = useAppDispatch();
  return (
    <TouchClick nodeName="div" onAction={() => dispatch(HelpLinks.openFacebookFanPage())}>
      <div className={classes["fan-page"]}>
        <span>{t("lobby.footer.fanpage")}</span>
      </div>
    </TouchClick>
  );
}
