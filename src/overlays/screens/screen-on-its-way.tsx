import { t } from "#core/i18n/i18n.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./screen-on-its-way.module.css";

/** The line may be silent without anybody noticing: after a while the player is told, and can go back. */
export const ScreenOnItsWay = ({ onClose }: { onClose: () => void }) => (
  <>
    <LoaderContent />
    <p className={classes["after-a-while"]}>{t("popups.offline.description")}</p>
    <div className={classes["after-a-while"]}>
      <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={onClose} />
    </div>
  </>
);
