/*
 * Shows a deal below a text about what the player has run out of. One table drives it: its keys
 * form the type, the guard looks shop types up in it, and the component takes its two texts from
 * it, so an added entry extends all three.
 */
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import type { HotDealShopType } from "../purchase/purchase-records.ts";
import { type Deal, DealContent } from "./deal-content.tsx";
import classes from "./instant-deal-container.module.css";

/** The player lacks something: what, and what helps. */
const texts = {
  INSTANT_DEAL: ["popups.tooLittleMoney.description", "popups.tooLittleMoney.title"],
  ARCADE_ROOM_TICKET_DEAL: [
    "popups.tooLittleKeys.ArcadeRoom.description",
    "popups.tooLittleKeys.ArcadeRoom.title",
  ],
  HIGHROLLER_BUNDLE_TICKET_DEAL: [
    "popups.tooLittleKeys.HighrollerBundle.description",
    "popups.tooLittleKeys.HighrollerBundle.title",
  ],
} as const satisfies { [Type in HotDealShopType]?: readonly [PlainTextKey, PlainTextKey] };

export type InstantDealType = keyof typeof texts;

/**
 * Asks for own keys, so that an inherited name such as "toString" doesn't pass for a deal type.
 */
export const isInstantDealType = (shopType: string): shopType is InstantDealType =>
  Object.hasOwn(texts, shopType);

export function InstantDealContainer({ shopType, deal }: { shopType: InstantDealType; deal: Deal }) {
  // The order in the table counts: description first, then headline. Both are plain text keys, so
  // type checking doesn't notice a swap.
  const [description, headline] = texts[shopType];
  return (
    <DealContent deal={deal} badgeStarCSS="orange">
      <header className={classes.header}>
        <p className={classes.description}>{t(description)}</p>
        <p className={classes.headline}>{t(headline)}</p>
      </header>
    </DealContent>
  );
}
