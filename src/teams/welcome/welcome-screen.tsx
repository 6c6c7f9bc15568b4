/*
 * Gives the welcome screens their common frame: a title bar with the credits, the caller's
 * content, and one button below it. The title bar's close control and the button call the same
 * `onAction`, so a caller can't tell which was used.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import classes from "./welcome-screen.module.css";

type WelcomeScreenProps = {
  /**
   * A key, not a finished text: the frame translates it itself.
   */
  buttonTextKey: PlainTextKey;
  /** Leads into the new team, as does closing the screen. */
  onAction: () => void;
  /**
   * Stands above the button, within the same centred box.
   */
  children: ReactNode;
};

/** The first moment in a new team. */
export const WelcomeScreen = ({ buttonTextKey, onAction, children }: WelcomeScreenProps) => (
  <Background>
    <TitleBar currencyType="credits" onClose={onAction}>
      {t("team")}
    </TitleBar>
    <VerticallyCenteredBox styleCSS="with-title-bar">
      <div className={classes.content}>
        {children}
        <div className={classes["to-mission-btn"]}>
          <Button styleCSS="medium" alternateKey="SPACEBAR" onAction={onAction}>
            {t(buttonTextKey)}
          </Button>
        </div>
      </div>
    </VerticallyCenteredBox>
  </Background>
);
