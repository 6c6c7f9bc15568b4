import type { ReactNode } from "react";
import micro from "#styles/buttons/micro.module.css";
import mini from "#styles/buttons/mini.module.css";
import round from "#styles/buttons/round.module.css";
import roundSmaller from "#styles/buttons/round-smaller.module.css";
import type { LookOf } from "#styles/looks.ts";
import { type Touch, useTouch } from "./use-touch.ts";

export const iconButtons = { ...round, ...roundSmaller, ...mini, ...micro };
export type IconButton = LookOf<typeof iconButtons>;

type TouchClickProps = Touch & {
  /** "div" for areas such as cards and rows, "span" for what stands in a line of text. */
  nodeName?: "button" | "div" | "span";
  /** An icon button. Without it only the children show. */
  styleCSS?: IconButton;
  children?: ReactNode;
};

/** The app's touch target. */
export function TouchClick({ nodeName: Node = "button", styleCSS, children, ...touch }: TouchClickProps) {
  const kind = Node === "button" ? { type: "button" as const } : { role: "button" };
  return (
    <Node className={styleCSS && iconButtons[styleCSS]} {...kind} {...useTouch(touch)}>
      {children}
    </Node>
  );
}
