/*
 * Draws the frame that popups share: the close button and the body in one block, then a row of one
 * or two buttons, then sparkles and side decoration, all inside the element that wears the look.
 * The footer stands outside that element, yet still within the wrapper. What the buttons need is
 * gathered as rest props and handed on whole, so a new prop of the shell that isn't taken out by
 * name ends up in the row too. Handlers decide which buttons appear, not texts.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import type { Looks } from "#styles/looks.ts";
import classes from "#styles/popups/popup-shell-new.module.css";
import { Button, type ButtonLook } from "../controls/button.tsx";
import { CloseButton } from "../controls/close-button.tsx";
import { Glimmer } from "../effects/glimmer.tsx";
import { MinWrapper } from "./min-wrapper.tsx";
import { SideDecoration, type SideDecorationLook } from "./side-decoration.tsx";

/** A control shows when it has its action. None of them closes the popup by itself. */
export type PopupControls = {
  /**
   * Without it the main button isn't drawn, even if a text or a price is given for it.
   */
  onAction?: () => void;
  buttonTextKey?: PlainTextKey;
  onSecondAction?: () => void;
  buttonSecondTextKey?: PlainTextKey;
  onActionCloseBtn?: () => void;
};

export type PopupShellProps = Looks<typeof classes> &
  PopupControls & {
    children?: ReactNode;
    /**
     * Reaches the main button only; the second one keeps the default look of `Button`.
     */
    buttonStyle?: ButtonLook;
    /** In place of the main button's text, as a price. */
    buttonContent?: ReactNode;
    /** A strip under the body. */
    footer?: ReactNode;
    sideDecorationCSS?: SideDecorationLook;
    /** Sparkles along the upper and the lower edge. */
    glimmerStyle?: "all";
  };

/** The frame of every popup. */
export const PopupShellNew = ({
  styleCSS = "popup-default",
  styles = classes,
  children,
  footer,
  sideDecorationCSS,
  glimmerStyle,
  ...controls
}: PopupShellProps) => (
  <MinWrapper>
    <div className={styles[styleCSS]}>
      <div>
        {controls.onActionCloseBtn && <CloseButton styleCSS="popup" onAction={controls.onActionCloseBtn} />}
        {children}
      </div>
      {(controls.onAction || controls.onSecondAction) && <ButtonRow {...controls} />}
      {glimmerStyle && (
        <>
          <Glimmer styleCSS="top" />
          <Glimmer styleCSS="bottom" />
        </>
      )}
      {sideDecorationCSS && <SideDecoration styleCSS={sideDecorationCSS} />}
    </div>
    {footer}
  </MinWrapper>
);

type ButtonRowProps = PopupControls & Pick<PopupShellProps, "buttonStyle" | "buttonContent">;

/**
 * Drawn only when at least one handler is there, so the `span` is never empty. The text key steps
 * in only while `buttonContent` is undefined: null would leave the main button without any words.
 * `buttonTextKey` has to be taken out before `buttonContent`, whose default reads it.
 */
const ButtonRow = ({
  onAction,
  buttonStyle,
  buttonTextKey,
  buttonContent = buttonTextKey && t(buttonTextKey),
  onSecondAction,
  buttonSecondTextKey,
}: ButtonRowProps) => (
  <span>
    {onAction && (
      <Button styleCSS={buttonStyle} onAction={onAction}>
        {buttonContent}
      </Button>
    )}
    {onSecondAction && (
      <Button onAction={onSecondAction}>{buttonSecondTextKey && t(buttonSecondTextKey)}</Button>
    )}
  </span>
);
