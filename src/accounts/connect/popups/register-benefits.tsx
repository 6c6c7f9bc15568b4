import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import classes from "./register-benefits.module.css";

/** What players have of registering, and above it why they are asked just now. */
export const RegisterBenefits = ({ children }: { children?: ReactNode }) => (
  <>
    <h1>{t("popups.loginInformation.title")}</h1>
    {children && <div className={classes.reason}>{children}</div>}
    <div className={classes.benefits}>
      <p className={classes["secure-account"]}>{t("popups.loginInformation.secureAccount")}</p>
      <p className={classes["multiple-devices"]}>{t("popups.loginInformation.multipleDevices")}</p>
      <p className={classes["connect-bonus"]}>{t("popups.loginInformation.connectBonus")}</p>
    </div>
  </>
);
