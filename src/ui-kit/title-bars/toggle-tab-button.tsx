/*
 * Builds a tappable tab that answers a touch with an animation. TouchClick reports the touch
 * through setShouldShowTouchAnimation, and the flag that comes back as a prop picks the look of
 * ShrinkAnimation. Both the setter and the flag are supplied by withTouchAnimation.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { ShrinkAnimation } from "../controls/shrink-animation.tsx";
import { type TouchAnimation, withTouchAnimation } from "../controls/touch-animation.tsx";
import { TouchClick } from "../controls/touch-click.tsx";

/**
 * What a caller passes; the two animation props aren't among them. The children come before the
 * label.
 */
type ToggleTabButtonProps = { onAction?: () => void; textKey?: PlainTextKey; children?: ReactNode };

/** A tab with an icon, a label or both. The bar that holds the tabs lays them out. */
export const ToggleTabButton = withTouchAnimation(
  ({
    onAction,
    textKey,
    children,
    shouldShowTouchAnimation,
    setShouldShowTouchAnimation,
  }: ToggleTabButtonProps & TouchAnimation) => (
    <TouchClick
      nodeName="div"
      sound="button_toggle"
      onAction={onAction}
      touchAnimationCallback={setShouldShowTouchAnimation}
    >
      <ShrinkAnimation styleCSS={shouldShowTouchAnimation ? "shrink-transparent" : "idle"}>
        {children}
        {textKey && t(textKey)}
      </ShrinkAnimation>
    </TouchClick>
  ),
);
