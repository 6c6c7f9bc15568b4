/** How the popup of a bonus looks: its rays bring what the bonus brings. */
import { useAppSelector } from "#core/store/hooks.ts";
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { isLegendary } from "#overlays/ui-selectors.ts";
import { shouldShowPopupFooter } from "#ui-kit/popups/footers/popup-footer-selectors.ts";
import type { BonusRecord } from "../bonus-records.ts";
import { BonusHooks } from "./bonus-hooks.ts";

const useSelectPopupShellStylesByBonusId = (bonusId: number) =>
  useSelectPopupShellStyles(BonusHooks.useSelectById(bonusId));

/**
 * The empty default serves a bonus that isn't in the store: it gets the plain coin look instead of
 * failing.
 */
function useSelectPopupShellStyles({ credits = 0, levelXp }: Partial<BonusRecord> = {}) {
  // Read before the early return, because hooks must run in the same order on every render.
  const postfix = addLegendaryPostfix(useAppSelector(isLegendary));
  // Without experience the look is that of coins, with no legendary postfix even on a legendary
  // level.
  if (!levelXp) return { popupStyleCSS: "popup-rays-coins", sideDecorationCSS: "coins-inside" } as const;
  // Credits 0 with levelXp 5 gives "stars", credits 5 with levelXp 5 "coins-and-stars"; on a
  // legendary level the latter becomes "popup-rays-coins-and-stars-legendary".
  const gifts = credits > 0 ? "coins-and-stars" : "stars";
  return {
    popupStyleCSS: `popup-rays-${gifts}${postfix}`,
    sideDecorationCSS: `${gifts}-inside${postfix}`,
  } as const;
}

const useSelectShowFooter = (footerType: PopupFooterType | undefined) =>
  useAppSelector((state) => shouldShowPopupFooter(footerType, state));

export const BonusPopupHooks = {
  useSelectPopupShellStyles,
  useSelectPopupShellStylesByBonusId,
  useSelectShowFooter,
};
