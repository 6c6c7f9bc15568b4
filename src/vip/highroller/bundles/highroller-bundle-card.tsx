/*
 * Draws bundles as lobby cards, each with up to four of its games, and opens the bundle's overlay
 * on a tap. The list takes the bundles from the store and makes a card for each; the card reads
 * the player's level in the bundle to choose between the locked look with a price and the plain
 * one. The bundle that is the player's welcome gift is also wrapped in a highlight.
 */
import { lateBubble } from "#chrome/highlights/late-bubble.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { GameSpacer } from "#lobby/cards/decorations/game-spacer.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { ShrinkAnimation } from "#ui-kit/controls/shrink-animation.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import type { HighrollerBundleRecord } from "../highroller-bundle-records.ts";
import { selectHighrollerBundles } from "../highroller-bundles-state.ts";
import { HighrollerBundleActions } from "../highroller-bundles-thunks.ts";
import { useGetUserHighrollerBundleDetails } from "../highroller-hooks.ts";
import { selectWelcomeGift } from "../introduce-bundles-thunks.ts";
import { HighrollerBundleLevelIcon } from "../marks/highroller-bundle-level-icon.tsx";
import classes from "./highroller-bundle-card.module.css";

/**
 * The import stands inside the function, so this module doesn't pull in the bubbles when it is
 * loaded itself; they are fetched once the function is called.
 */
const HighrollerWelcomeBundleHighlight = lateBubble(
  async () =>
    (await import("#chrome/highlights/bubbles/highroller-highlights.tsx")).HighrollerWelcomeBundleHighlight,
);

/** Leads to games whose higher bets are unlocked together. */
export function HighrollerBundleCard({ highrollerBundle }: { highrollerBundle: HighrollerBundleRecord }) {
  // Without a gift the left side is undefined, which equals no bundle id, so the card stays plain.
  // The selector returns a boolean, so the card renders again only when the answer for this bundle
  // changes, not with each change of the gift.
  const isGift = useAppSelector((state) => selectWelcomeGift(state)?.id === highrollerBundle.id);
  const card = (
    <GameSpacer>
      <Card {...highrollerBundle} />
    </GameSpacer>
  );
  if (!isGift) return card;
  return (
    <WithHighlight
      type="HIGHROLLER_WELCOME_BUNDLE"
      highlightContentComponent={HighrollerWelcomeBundleHighlight}
    >
      {card}
    </WithHighlight>
  );
}

function Card({ id, gameIds }: HighrollerBundleRecord) {
  const dispatch = useAppDispatch();
  // A bundle without details counts as level 0 with price 0, which gives the lock and the label
  // for a free unlock.
  const { highrollerLevel = 0, nextLevelTicketsPrice = 0 } = useGetUserHighrollerBundleDetails(id) ?? {};
  return (
    <ShrinkAnimation styleCSS="shrink-brightness-active">
      <TouchClick
        nodeName="div"
        onAction={() => dispatch(HighrollerBundleActions.showHighrollerBundleOverlay(id))}
        sound="button"
        preventMouseMoveClicks
      >
        <GoldenFrame>
          <div className={classes.card}>
            <div className={classes.games}>
              {gameIds.slice(0, 4).map((gameId) => (
                <div key={gameId}>
                  <GameCard gameId={gameId} />
                </div>
              ))}
            </div>
            {highrollerLevel === 0 && (
              <div className={classes.label}>
                <span>
                  <Price tickets={nextLevelTicketsPrice} />
                </span>
              </div>
            )}
          </div>
        </GoldenFrame>
        <div className={classes.badge} />
        <HighrollerBundleLevelIcon type="bundle-card" highrollerLevel={highrollerLevel} />
        {highrollerLevel === 0 && <div className={classes.lock} />}
      </TouchClick>
    </ShrinkAnimation>
  );
}

/**
 * The price is that of the next level, and the label is drawn only at level 0, so it is the price
 * of level 1. With levelTickets [30, 50] the label shows 30 tickets; with [0, 50] the price is 0
 * and the free text is used.
 */
const Price = ({ tickets }: { tickets: number }) =>
  tickets ? (
    <Markup
      text="lobby.highRollerBundle.unlock.cta.paid"
      spans={{ ticketsNumber: () => <TicketAmount key="tickets" value={tickets} /> }}
    />
  ) : (
    t("lobby.highRollerBundle.unlock.cta.free")
  );

/** The filter of the lobby that holds them all. */
export const HighrollerBundleList = () =>
  [...useAppSelector(selectHighrollerBundles).values()].map((bundle) => (
    <HighrollerBundleCard key={bundle.id} highrollerBundle={bundle} />
  ));
