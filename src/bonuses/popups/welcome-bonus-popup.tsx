/*
 * Greets a new player with a bonus to claim. The outer component waits for a set of pictures
 * behind a loader and only then mounts the inner one, which reads the welcome bonus from the store
 * and takes its controls from useClaim. Unlike the other bonus popups, this one gets no bonus id
 * through its props.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { useArrivedPictures } from "#ui-kit/pictures/use-arrived-pictures.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { BonusSelectors } from "../bonus-selectors.ts";
import { useClaim } from "./use-claim.ts";
import classes from "./welcome-bonus-popup.module.css";

/**
 * A function, so the addresses are worked out when it is called and not when the module loads.
 */
const pictures = () => [
  pictureUrl("welcome-popup-bg"),
  pictureUrl("host-left"),
  pictureUrl("host-right"),
  pictureUrl("coins-flying"),
  pictureUrl("btn-medium"),
];

/** The first thing that a new player gets, and the first picture of the house: it shows when it is whole. */
export default function WelcomeBonusPopup() {
  return useArrivedPictures(pictures) ? <Welcome /> : <LoaderContent />;
}

function Welcome() {
  // Without a welcome bonus both fall back to 0, and useClaim looks for id 0. If it finds nothing,
  // the popup has a close button.
  const { id = 0, credits = 0 } = useAppSelector(BonusSelectors.welcome) ?? {};
  // The hide action needs no id. The shell below sets buttonTextKey after spreading the controls;
  // the other way round, the general claim text would win.
  const { controls } = useClaim(id, UiActions.hidePopup("welcome-bonus"));
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-funfair-rays"
      {...controls}
      buttonTextKey="popup.welcomeBonus.claim"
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
      <p className={classes.welcome}>{t("popups.welcomeBonus.pinwall.header")}</p>
    </PopupShellNew>
  );
}
