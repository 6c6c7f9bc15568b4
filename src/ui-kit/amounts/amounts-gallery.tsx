/*
 * Lays out the components for credits, tickets, experience, prices and rewards side by side, each
 * in its looks, with fixed sample values. Each `Specimens` block gets an object in `of` and a
 * function that draws one look by its key. Some blocks take their keys straight from a stylesheet,
 * so a class added there brings a specimen with it, while others list them by hand. Only the
 * account block needs a store, which `WithState` fills with sample players.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import coinLooks from "#styles/icons/coin-icon.module.css";
import { NewAvatarFigure } from "../avatars/new-avatar-figure.tsx";
import { ButtonBar } from "../controls/button-bar.tsx";
import { somePlayers, withProfiles } from "../player-fixture.ts";
import classes from "./amounts-gallery.module.css";
import { BoldText } from "./bold-text.tsx";
import { BonusNotification } from "./bonus-notification.tsx";
import { BonusReward } from "./bonus-reward.tsx";
import { BonusValue } from "./bonus-value.tsx";
import { CreditsFontStyle } from "./credits-font-style.tsx";
import { CreditsWithCoin } from "./credits-with-coin.tsx";
import { PriceTag } from "./price-tag.tsx";
import { PromotionCredits } from "./promotion-credits.tsx";
import { RewardBox } from "./reward-box.tsx";
import ticketAmounts from "./ticket-amount.module.css";
import { TicketAmount } from "./ticket-amount.tsx";
import { UserWithCredits } from "./user-with-credits.tsx";
import { XpAmount } from "./xp-amount.tsx";

/**
 * Each place of the old value with the coin that suits it: the key becomes `oldValuePosition`, the
 * value `coinStyleCSS`.
 */
const promotions = { top: "promotion-coin", bottom: "promotion-coin-small" } as const;
/**
 * Only the keys count here, and they must be looks that `PriceTag` accepts. The zeros are not read
 * in this code.
 */
const tags = { "price-tag": 0, "price-tag-outline": 0 };
/**
 * From three digits to six, to show how the tag copes with the width. The amount also serves as
 * the React key, so no two entries may share one, even in different currencies.
 */
const prices = [
  { amount: 0.99, currency: "EUR" },
  { amount: 119.99, currency: "USD" },
  { amount: 3499.99, currency: "TRY" },
];

/**
 * The key is used twice, as the look of the `RewardBox` and to find the content that goes into it.
 * A new entry therefore needs a look of the same name there.
 */
const furtherRewards = {
  tickets: <TicketAmount value={12} styleCSS="noble" />,
  xp: <XpAmount value={12_500} />,
  avatar: <NewAvatarFigure styleCSS="mini" />,
};

export default function AmountsGallery() {
  // The bonus block builds an object of all five examples on each call and picks one by `[look]`,
  // so only that one is rendered. Its "promotion" example passes `baseCredits`, which makes
  // `BonusReward` show 1,250,000 as the old value beside 2,500,000; "big" leaves it out and shows
  // a single amount. In the account block, "known" asks for user 1 and the other look for user 99,
  // who must stay absent from `somePlayers` for the specimen to show a missing profile.
  return (
    <>
      <Specimens title="Credits" of={coinLooks}>
        {(look) => <CreditsWithCoin credits={1_250_000} styleCSS={look} />}
      </Specimens>
      <Specimens title="Credits of a whole team" of={{ "in millions": 0 }}>
        {() => <CreditsWithCoin credits={1_234_567_890_123} styleCSS="medium-coin" formatCreditsInMio />}
      </Specimens>
      <Specimens title="Credits during a promotion" of={promotions}>
        {(position) => (
          <div className={classes.promotion}>
            <PromotionCredits
              baseCredits={1_000_000}
              promotionCredits={1_500_000}
              oldValuePosition={position}
              coinStyleCSS={promotions[position]}
            />
          </div>
        )}
      </Specimens>
      <Specimens title="Claiming a bonus" of={{ big: 0, promotion: 0, medium: 0, value: 0, daily: 0 }}>
        {(look) =>
          ({
            big: (
              <ButtonBar label={t("common.claim")}>
                <BonusReward credits={2_500_000} />
              </ButtonBar>
            ),
            promotion: (
              <ButtonBar label={t("common.claim")}>
                <BonusReward credits={2_500_000} baseCredits={1_250_000} />
              </ButtonBar>
            ),
            medium: <BonusReward credits={75_000} bonusValueStyleCSS="medium" coinStyleCSS="small-coin" />,
            value: <BonusValue>9,876,543</BonusValue>,
            daily: (
              <CreditsFontStyle>
                +<CreditsWithCoin credits={125_000} styleCSS="xs-coin" />
              </CreditsFontStyle>
            ),
          })[look]
        }
      </Specimens>
      <Specimens title="Tickets" of={ticketAmounts}>
        {(look) => (
          <>
            Spend <TicketAmount value={1250} styleCSS={look} />
          </>
        )}
      </Specimens>
      <Specimens title="Experience" of={{ common: false, legendary: true }}>
        {(look) => <XpAmount value={12_500} isLegendary={look === "legendary"} />}
      </Specimens>
      <Specimens title="What a reward brings besides" of={furtherRewards}>
        {(look) => <RewardBox styleCSS={look}>{furtherRewards[look]}</RewardBox>}
      </Specimens>
      <Specimens title="Prices" of={tags}>
        {(look) => (
          <div className={classes.tags}>
            {prices.map((price) => (
              <PriceTag key={price.amount} price={price} styleCSS={look} />
            ))}
            <PriceTag price={{ amount: 4.99, currency: "EUR" }} styleCSS={look}>
              only
            </PriceTag>
          </div>
        )}
      </Specimens>
      <Specimens title="A bonus waits" of={{ notification: 0 }}>
        {() => (
          <div className={classes.notified}>
            <BonusNotification />
          </div>
        )}
      </Specimens>
      <Specimens title="Emphasis in a text" of={{ text: 0 }}>
        {() => (
          <>
            You will receive <BoldText>250 VIP Points</BoldText> additionally to this purchase
          </>
        )}
      </Specimens>
      <Specimens title="An account" of={{ known: 1, "not loaded yet": 99 }}>
        {(look) => (
          <WithState change={withProfiles(somePlayers)}>
            <div className={classes.account}>
              <UserWithCredits userId={look === "known" ? 1 : 99} credits={98_765_432} />
            </div>
          </WithState>
        )}
      </Specimens>
    </>
  );
}
