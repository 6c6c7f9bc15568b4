import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import plates from "./notification-plate.module.css";
import classes from "./notification-template.module.css";

type NotificationTemplateProps = {
  plate?: LookOf<typeof plates>;
  /** A tap anywhere on the notification. */
  onAction: () => void;
  /** From left to right: a figure, the text, and perhaps a button. */
  children: ReactNode;
};

/** A piece of news in its golden frame. */
export const NotificationTemplate = ({
  plate = "opacity",
  onAction,
  children,
}: NotificationTemplateProps) => (
  <TouchClick nodeName="div" onAction={onAction}>
    <div className={classes.frame}>
      <div className={plates[plate]} />
      <div className={classes.content}>{children}</div>
    </div>
  </TouchClick>
);
