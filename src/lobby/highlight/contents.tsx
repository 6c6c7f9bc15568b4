/** What there is to say beside the card, and what the player can do about it. */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./contents.module.css";

interface Way {
  localGameStatus?: LocalGameStatus;
  onAction: () => void;
}

interface ContentProps extends Way {
  title: string;
  children: ReactNode;
  action: string;
}

export const Content = ({ title, children, action, ...way }: ContentProps) => (
  <div className={classes.text}>
    <h1>{title}</h1>
    <p>{children}</p>
    <AnimatedArrow {...way}>{action}</AnimatedArrow>
  </div>
);

export const ContentMystery = (way: Way) => (
  <Content title={t("common.mysteryBonus")} action={t("common.findNow")} {...way}>
    {t("popups.highlightGame.mysteryBonus.description")}
  </Content>
);

type ContentHighrollerLevelUpProps = Way & { gameTitle: string; highrollerLevel?: number };

export const ContentHighrollerLevelUp = ({
  gameTitle,
  highrollerLevel,
  ...way
}: ContentHighrollerLevelUpProps) => (
  <Content title={gameTitle} action={t("common.playNow")} {...way}>
    {!!highrollerLevel && t("common.highrollerLevel.colons", { number: highrollerLevel })}
    {t("overlays.levelUp.description")}
  </Content>
);

const STATUSES_WITH_ACTION: readonly (LocalGameStatus | undefined)[] = [
  "AVAILABLE",
  "NOT_AVAILABLE",
  "UPDATE_REQUIRED",
];

/** While the game is installed, its card tells how far that is, and the place of the action stays empty. */
const AnimatedArrow = ({ localGameStatus, onAction, children }: Way & { children: string }) => (
  <div className={classes.action}>
    {STATUSES_WITH_ACTION.includes(localGameStatus) && (
      <TouchClick nodeName="span" onAction={onAction}>
        {children}
      </TouchClick>
    )}
  </div>
);
