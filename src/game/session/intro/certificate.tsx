import { t } from "#core/i18n/i18n.ts";
import classes from "./certificate.module.css";

/** The draw of the reels is fair, and somebody has checked that. */
export const Certificate = () => (
  <div className={classes["rng-badge"]}>{t("overlays.gameIntro.rngCertificate")}</div>
);
