import type { ReactNode } from "react";
import { Background } from "#ui-kit/frames/background.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import classes from "./message-page.module.css";

interface MessagePageProps {
  scene?: "funfair-bootup" | "funfair-characters";
  title: ReactNode;
  /** What there is to read, to choose or to know. */
  children?: ReactNode;
  button: ReactNode;
}

/** A page that stands in the place of the game: it tells why, and leads on. */
export const MessagePage = ({ scene = "funfair-bootup", title, children, button }: MessagePageProps) => (
  <Background styleCSS={scene}>
    <VerticallyCenteredBox>
      <div className={scene === "funfair-characters" ? classes["above-characters"] : undefined}>
        <GoldenFrame styleCSS="popups">
          <div className={classes.panel}>
            <div className={classes.description}>
              <h1>{title}</h1>
              {children}
            </div>
            <div className={classes["button-positioner"]}>{button}</div>
          </div>
        </GoldenFrame>
      </div>
    </VerticallyCenteredBox>
  </Background>
);
