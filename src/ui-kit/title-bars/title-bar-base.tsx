/*
 * Builds the band that the title bars share: a currency display, then the caller's content, then a
 * close button. The look and the colour go on untouched to HeaderBackground, which paints the band
 * around them.
 */
import { Credits } from "../balance/credits.tsx";
import { Tickets } from "../balance/tickets.tsx";
import { TouchClick } from "../controls/touch-click.tsx";
import { HeaderBackground, type HeaderBackgroundProps } from "./header-background.tsx";
import classes from "./title-bar-base.module.css";

/**
 * Only the combined type has a slot class of its own. Tickets, credits and no currency at all
 * share the one named credits.
 */
type CurrencyType = "credits" | "tickets" | "tickets-and-credits";

/**
 * The children come with the background's props, but are taken out and put between the two slots.
 */
export type TitleBarBaseProps = HeaderBackgroundProps & {
  currencyType?: CurrencyType;
  /**
   * Without a handler there is no close button.
   */
  onClose?: () => void;
  closeStyleCSS?: "close" | "close-navigation" | "close-shop-coinpacks";
};

/** The band on top of a screen. A slot without content keeps its room, so that the middle stays in the middle. */
export const TitleBarBase = ({
  currencyType,
  onClose,
  closeStyleCSS = "close",
  children,
  ...background
}: TitleBarBaseProps) => (
  <HeaderBackground {...background}>
    <div className={classes.container}>
      <div className={classes[currencyType === "tickets-and-credits" ? currencyType : "credits"]}>
        <TitleBarCurrency currencyType={currencyType} />
      </div>
      {children}
      <div className={classes[closeStyleCSS]}>
        {onClose && <TouchClick styleCSS="round-smaller-close" onAction={onClose} />}
      </div>
    </div>
  </HeaderBackground>
);

/**
 * Picks the display for the currency type. Without a type no branch matches, and React renders the
 * resulting undefined as nothing.
 */
function TitleBarCurrency({ currencyType }: { currencyType?: CurrencyType }) {
  if (currencyType === "tickets") return <Tickets styleCSS="title-bar" />;
  if (currencyType === "credits") {
    return (
      <div className={classes["credits-container"]}>
        <Credits styleCSS="title-bar" />
      </div>
    );
  }
  // Here both displays share one container and take a look made for the pair, in place of the
  // title bar's.
  if (currencyType === "tickets-and-credits") {
    return (
      <div className={classes["tickets-and-credits-container"]}>
        <Tickets styleCSS="tickets-and-credits" />
        <Credits styleCSS="tickets-and-credits" />
      </div>
    );
  }
}
