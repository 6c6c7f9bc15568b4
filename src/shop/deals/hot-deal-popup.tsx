/*
 * Turns a shop's status and an optional offer into one of three contents: a loader while the shop
 * initializes, the deal when it is ready and has an offer, and otherwise an error with a retry
 * button. The shop type then chooses both the frame and the content inside it. No state is held
 * here; the actions go back to the caller through callbacks.
 */
import type { Price as PriceRecord } from "#core/i18n/text-builders.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { Price } from "../coinpacks/price.tsx";
import type { ShopInitializationStatus } from "../shop-state.ts";
import type { Deal } from "./deal-content.tsx";
import type { DealShopType } from "./deal-shops-thunks.ts";
import hotDeal from "./hot-deal.module.css";
import { HotDealHeader } from "./hot-deal-header.tsx";
import instantDeal from "./instant-deal.module.css";
import { InstantDealContainer, isInstantDealType } from "./instant-deal-container.tsx";
import { ShopSpecialDealError } from "./shop-special-deal-error.tsx";
import timedBonusDeal from "./timed-bonus-deal.module.css";
import { isVipDealType, VipDealContainer } from "./vip-deal-container.tsx";

type HotDealPopupProps = {
  shopType: DealShopType;
  initializationStatus: ShopInitializationStatus;
  /** Absent as long as the store has no price for the deal. */
  offer?: { deal: Deal; price: PriceRecord };
  onAction: () => void;
  onRetry: () => void;
  onActionCloseBtn: () => void;
};

/** A deal with its price on the button. Who can't buy it now can close it, or try again. */
export function HotDealPopup(props: HotDealPopupProps) {
  const { shopType, initializationStatus, offer, onAction, onRetry, onActionCloseBtn } = props;
  const isLoading = initializationStatus === "INITIALIZING";
  // READY alone isn't enough: without an offer this is undefined, and the error shows instead of
  // an empty popup. When it holds, its value is the offer itself, so price and deal can be read
  // from it below.
  const onSale = initializationStatus === "READY" && offer;
  // Both frames take these same properties. The action and the button's content are added together
  // or not at all, so the frame gets no purchase action without a price to show.
  const shell = {
    buttonStyle: "green",
    onActionCloseBtn,
    ...(onSale && { onAction, buttonContent: <Price price={onSale.price} /> }),
    children: (
      <>
        {isLoading && <LoaderContent styleCSS="loader" />}
        {onSale && <OfferedDeal shopType={shopType} deal={onSale.deal} />}
        {!isLoading && !onSale && <ShopSpecialDealError onAction={onRetry} />}
      </>
    ),
  } as const;
  // The types are sorted here just as in OfferedDeal. If the two differed, a deal would appear in
  // the frame and styles of another kind.
  if (isVipDealType(shopType)) {
    return <PopupTemplateVip styles={timedBonusDeal} glimmerStyle="all" {...shell} />;
  }
  const styles = isInstantDealType(shopType) ? instantDeal : hotDeal;
  return <PopupShellNew styles={styles} styleCSS="popup-custom-bg" {...shell} />;
}

function OfferedDeal({ shopType, deal }: { shopType: DealShopType; deal: Deal }) {
  if (isVipDealType(shopType)) return <VipDealContainer shopType={shopType} deal={deal} />;
  if (isInstantDealType(shopType)) return <InstantDealContainer shopType={shopType} deal={deal} />;
  // Whatever is neither a VIP type nor an instant type ends up here.
  return <HotDealHeader deal={deal} />;
}
