/*
 * Builds a bar from its shape, an optional display for the children and a button. The bar's type
 * picks the shape and, together with `loading` and `checked`, the button's look; what remains of
 * the props goes to the button as its touch handling.
 */
import type { ReactNode } from "react";
import { Button, type ButtonLook } from "./button.tsx";
import { ButtonBarDisplay, type ButtonBarDisplayLook } from "./button-bar-display.tsx";
import { ButtonBarShape, type ButtonBarType } from "./button-bar-shape.tsx";
import type { Touch } from "./use-touch.ts";

type ButtonBarProps = Pick<Touch, "onAction" | "alternateKey"> & {
  buttonType?: ButtonBarType;
  /**
   * Has an effect only with children, as there is no display without them.
   */
  buttonBarDisplayCSS?: ButtonBarDisplayLook;
  label?: string;
  loading?: boolean;
  checked?: boolean;
  /** Shown beside the button: a reward, as a rule. */
  children?: ReactNode;
};

/**
 * As a full record it makes the type checker ask for both looks when a bar type is added.
 */
const looks: Record<ButtonBarType, Record<"idle" | "loading", ButtonLook>> = {
  big: { idle: "big", loading: "big-loading" },
  medium: { idle: "medium-borderless", loading: "medium-borderless-loading" },
};

/** The main button of a screen where the player collects or confirms. */
export function ButtonBar({
  buttonType = "big",
  buttonBarDisplayCSS,
  label,
  loading = false,
  checked = false,
  children,
  ...touch
}: ButtonBarProps) {
  // Loading comes first: a bar that is both loading and checked looks loading. There is one
  // checked look for both types, so a medium bar gets `big-icon-checked` in its medium shape.
  const look = checked && !loading ? "big-icon-checked" : looks[buttonType][loading ? "loading" : "idle"];
  return (
    <ButtonBarShape buttonType={buttonType}>
      {children && <ButtonBarDisplay styleCSS={buttonBarDisplayCSS}>{children}</ButtonBarDisplay>}
      <Button styleCSS={look} {...touch}>
        {label}
      </Button>
    </ButtonBarShape>
  );
}
