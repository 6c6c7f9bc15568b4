import { HelpLinks } from "#accounts/settings/help-links.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectFacebookUrl } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./fan-page-slide.module.css";

/** Fills the carousel's place when nothing special goes on. */
export function FanPageSlide() {
  const url = useAppSelector(selectFacebookUrl);
  return (
    <TouchClick nodeName="div" onAction={() => url && HelpLinks.openFacebookFanPage(url)}>
      <div className={classes["fan-page"]}>
        <span>{t("lobby.footer.fanpage")}</span>
      </div>
    </TouchClick>
  );
}
