/*
 * Shows the balance from the store in a box whose font size follows from the box's width and the
 * length of the amount. `useCountedCredits` may hold the shown number behind the balance while
 * coins are on their way; size and coin are worked out from the shown number.
 */
import { createSelector } from "@reduxjs/toolkit";
import { useLayoutEffect, useRef, useState } from "react";
import { formatCredits } from "#core/i18n/formats.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectHasTabletLayout } from "#core/system/system-state.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { ConditionalWrapper } from "../controls/conditional-wrapper.tsx";
import { Blink } from "../status/blink.tsx";
import classes from "./credits-amount.module.css";
import { useCountedCredits } from "./use-counted-credits.ts";

export type CreditsLook = "top-bar" | "title-bar" | "slot-ui" | "tickets-and-credits";

/**
 * Gives the same object while its three inputs are equal, so that other changes in the store don't
 * render the amount again.
 */
const selectBalance = createSelector(
  [
    (state) => selectCurrentUser(state).credits,
    (state) => selectGameWrapper(state).gameState?.name === "NotEnoughCredits",
    selectHasTabletLayout,
  ],
  (credits, hasNoCredits, hasTabletLayout) => ({ credits, hasNoCredits, hasTabletLayout }),
);

/** The player's credits. A long amount is set smaller, so that it fits. */
export function CreditsAmount({ styleCSS }: { styleCSS: CreditsLook }) {
  const { credits: balance, hasNoCredits, hasTabletLayout } = useAppSelector(selectBalance);
  // Who spins has to see at once what a bet costs.
  const credits = useCountedCredits(balance, styleCSS !== "slot-ui");
  const { box, width } = useMeasuredWidth();
  const text = formatCredits(credits);
  const isInTopBar = styleCSS === "top-bar";
  // The top bar counts the separators too, the other looks only the digits: 1.234.567 is 9 long
  // there and 7 elsewhere.
  const length = isInTopBar ? text.length : String(credits).length;
  const fontSize = fitFontSize(width, length, hasTabletLayout);
  const shouldShowCoin = !isInTopBar || (fontSize === 100 && hasRoomForCoin(width, length, hasTabletLayout));
  // `FlyingCoins` finds the box by `data-balance` and aims at its first child element, so the coin
  // has to stay before the amount.
  return (
    <div ref={box} className={classes[styleCSS]} style={{ fontSize: `${fontSize}%` }} data-balance>
      {shouldShowCoin && <span className={classes[credits === balance ? "coin" : "coin-growing"]} />}
      <ConditionalWrapper
        condition={hasNoCredits}
        wrapper={(amount) => (
          <Blink styleCSS="opacity" shouldBlink>
            {amount}
          </Blink>
        )}
      >
        {text}
      </ConditionalWrapper>
    </div>
  );
}

/** Measures when the element appears and when the window changes, but not on each of the many new amounts. */
function useMeasuredWidth() {
  const box = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  // A layout effect runs before the browser paints, so the size worked out from the initial width
  // of 0 isn't seen.
  useLayoutEffect(() => {
    const measure = () => setWidth(box.current?.offsetWidth ?? 0);
    measure();
    window.addEventListener("resize", measure);
    return () => window.removeEventListener("resize", measure);
  }, []);
  return { box, width };
}

/** In percent. The longest amounts are set smaller than all others. */
const fitFontSize = (width: number, length: number, hasTabletLayout: boolean) =>
  Math.min(100, Math.max(length > 14 ? 50 : 60, (width / length) * (hasTabletLayout ? 6.7 : 13.4)));

/**
 * Nine characters need more than 136 pixels on a tablet, and more than 54.5 on a phone.
 */
const hasRoomForCoin = (width: number, length: number, hasTabletLayout: boolean) =>
  width > (hasTabletLayout ? 12 * length + 28 : 4.5 * length + 14);
