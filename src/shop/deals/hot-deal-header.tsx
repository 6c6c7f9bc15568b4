/*
 * Puts a yellow word-art heading above the shared deal content, which gets an orange badge star;
 * both are siblings in a fragment, so the surrounding popup supplies the box.
 */
import { t } from "#core/i18n/i18n.ts";
import { WordArt } from "#ui-kit/pictures/word-art.tsx";
import { type Deal, DealContent } from "./deal-content.tsx";
import classes from "./hot-deal-header.module.css";

/** The deal that is there for everybody. */
export const HotDealHeader = ({ deal }: { deal: Deal }) => (
  <>
    <HotDealText />
    <DealContent deal={deal} badgeStarCSS="orange" />
  </>
);

const HotDealText = () => (
  <div className={classes.title}>
    <WordArt styleCSS="yellow">{t("topbar.bestdeal")}</WordArt>
  </div>
);
