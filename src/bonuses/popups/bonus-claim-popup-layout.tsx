/*
 * Puts a bonus popup together from a title, a description, a reward and an optional footer. The
 * bonus id decides the look of the shell. A title that is missing or contains the word bonus gives
 * way to the painted headline; any other is written as it is. Buttons and their actions pass
 * through to the shell untouched.
 */
import type { ReactNode } from "react";
import type { PopupData } from "#overlays/ui-records.ts";
import classes from "#styles/popups/shared-bonus-and-claim-success.module.css";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { PopupShellNew, type PopupShellProps } from "#ui-kit/popups/popup-shell-new.tsx";
import { BonusPopupHooks } from "../rewards/bonus-popup-hooks.ts";
import { BonusHeadline, stringContainsBonusText } from "./bonus-headline.tsx";

/**
 * The fields of the success popup are optional here, so that popups without a footer can use the
 * layout too. The id stays required, since the styles are selected by it.
 */
export type BonusClaimPopupLayoutProps = Partial<PopupData["bonus-claim-success"]> &
  Pick<PopupShellProps, "onAction" | "onActionCloseBtn" | "buttonTextKey" | "buttonStyle"> & {
    bonusId: number;
    title?: string | null;
    description?: string | null;
    renderReward?: ReactNode;
  };

/** How every popup looks that brings a bonus, or says that it has been collected. */
export function BonusClaimPopupLayout({
  bonusId,
  title,
  description,
  footerType,
  rateMeOrigin,
  renderReward,
  ...controls
}: BonusClaimPopupLayoutProps) {
  const { popupStyleCSS, sideDecorationCSS } = BonusPopupHooks.useSelectPopupShellStylesByBonusId(bonusId);
  const hasFooter = BonusPopupHooks.useSelectShowFooter(footerType);
  return (
    <PopupShellNew
      styles={classes}
      styleCSS={popupStyleCSS}
      sideDecorationCSS={sideDecorationCSS}
      footer={hasFooter && <PopupFooter footerType={footerType} rateMeOrigin={rateMeOrigin} />}
      {...controls}
    >
      <div className={classes.vspace}>
        {title && !stringContainsBonusText(title) ? <h1>{title}</h1> : <BonusHeadline styleCSS="bonus" />}
        {description && <p>{description}</p>}
        {renderReward}
      </div>
    </PopupShellNew>
  );
}
