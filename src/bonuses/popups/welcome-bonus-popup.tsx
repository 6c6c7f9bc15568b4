import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { BonusSelectors } from "../bonus-selectors.ts";
import { useClaim } from "./use-claim.ts";
import classes from "./welcome-bonus-popup.module.css";

/** The first thing that a new player gets. */
export default function WelcomeBonusPopup() {
  const { id = 0, credits = 0 } = useAppSelector(BonusSelectors.welcome) ?? {};
  const { bonus: _, isClaiming, ...controls } = useClaim(id, UiActions.hidePopup("welcome-bonus"));
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-funfair-rays"
      buttonTextKey="popup.welcomeBonus.claim"
      buttonStyle={isClaiming ? "medium-loading" : "medium"}
      {...controls}
    >
      <div className={classes.characters} />
      <h1>{t("popup.welcomeBonus.title")}</h1>
      <div className={classes.gift}>
        <Markup
          text="popup.welcomeBonus.description"
          spans={{
            credits: () => (
              <div className={classes.amount}>
                <CreditsWithCoin credits={credits} styleCSS="xs-coin" />
              </div>
            ),
          }}
        />
      </div>
    </PopupShellNew>
  );
}
