/*
 * Draws one gain of a new level as a box with a picture for games, a label where there is one, and
 * a value. The feature's type does double duty: it names the CSS class of the box and picks the
 * texts in a switch, so the union, the stylesheet and the switch have to use the same names. The
 * bonus goes through a helper of its own, since it may show two amounts and tickets.
 */
import type { ReactNode } from "react";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TicketAmount } from "#ui-kit/amounts/ticket-amount.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./level-up-feature-box.module.css";

/** One thing that a new level brings. */
export type LevelUpFeature =
  | { type: "milestone" | "prestige" | "maxBet"; amount: number }
  | { type: "game"; unlockedGame: GameRecord }
  | { type: "avatar" }
  /** The base is what it would have been without a promotion. */
  | { type: "bonus"; amount: number; baseCredits?: number; tickets?: number };

export function LevelUpFeatureBox(feature: LevelUpFeature) {
  const { label, value } = describe(feature);
  return (
    <div className={classes[feature.type]}>
      {feature.type === "game" && (
        <div className={classes.card}>
          <CachedImage
            src={feature.unlockedGame.iconSquareUrl ?? undefined}
            cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", feature.unlockedGame.id)}
          />
        </div>
      )}
      {label && <div className={classes.label}>{label}</div>}
      <div className={classes.value}>{value}</div>
    </div>
  );
}

/**
 * Milestone and prestige share the default branch and differ only in their label. A type added to
 * the union without a case of its own lands there too, and is shown as a milestone if it has a
 * numeric amount. The avatar returns no label, which leaves the label's element out of the box.
 */
function describe(feature: LevelUpFeature): { label?: ReactNode; value: ReactNode } {
  switch (feature.type) {
    case "game":
      return { label: t("overlays.levelUp.unlockGame"), value: feature.unlockedGame.title };
    case "maxBet":
      return { label: t("overlays.levelUp.newMaxBet"), value: formatCredits(feature.amount) };
    case "avatar":
      return { value: t("overlays.avatars.drop.title") };
    case "bonus":
      return describeBonus(feature);
    default:
      return {
        label: t(
          feature.type === "prestige"
            ? "popups.xp.legendary.prestigeReward"
            : "overlays.levelUp.legendary.milestoneBonus",
        ),
        value: <CreditsWithCoin credits={feature.amount} />,
      };
  }
}

/**
 * The struck-out base appears only if it is known and differs: 1,120,000,000 with a base of
 * 750,000,000 shows both, while equal amounts show one. Tickets go through Boolean because React
 * would print a bare 0 as text.
 */
const describeBonus = ({ amount, baseCredits, tickets }: Extract<LevelUpFeature, { type: "bonus" }>) => ({
  label: (
    <>
      {t("overlays.levelUp.levelBonus")}
      {baseCredits !== undefined && baseCredits !== amount && <del>{formatCredits(baseCredits)}</del>}
    </>
  ),
  value: (
    <>
      <CreditsWithCoin credits={amount} />
      {Boolean(tickets) && <TicketAmount value={tickets ?? 0} styleCSS="noble" />}
    </>
  ),
});
