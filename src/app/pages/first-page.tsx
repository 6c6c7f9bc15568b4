import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./first-page.module.css";

/** The scene in which the app starts. It works without anything else of the app. */
export const FirstPage = ({ children }: { children?: ReactNode }) => (
  <Background styleCSS="funfair-bootup">
    <VerticallyCenteredBox>
      <div className={classes["first-page"]}>
        <h1>{t("loading.description")}</h1>
        {children}
      </div>
    </VerticallyCenteredBox>
  </Background>
);
