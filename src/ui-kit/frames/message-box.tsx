import type { ReactNode } from "react";
import messageBox from "#styles/boxes/message-box.module.css";
import type { Looks } from "#styles/looks.ts";
import { GoldenFrame } from "./golden-frame.tsx";

type MessageBoxProps = Looks<typeof messageBox> & { title?: string; children?: ReactNode };

/** A framed message with a title, as at the end of a game. */
export const MessageBox = ({ styleCSS = "box", styles = messageBox, title, children }: MessageBoxProps) => (
  <GoldenFrame>
    <div className={styles[styleCSS]}>
      <div>
        {title && <h2>{title}</h2>}
        {children}
      </div>
    </div>
  </GoldenFrame>
);
