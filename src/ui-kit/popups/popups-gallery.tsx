/*
 * Shows popups in their variants: messages, looks of the shell, side decorations, rays of light
 * and VIP colours. Each group hands `Specimens` an object and a function that draws the popup for
 * one of its keys. For the looks, the sides and the VIP colours the keys come from style sheets,
 * so a class added there joins its group without a change here. The messages are a table of props
 * kept by hand.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import shell from "#styles/popups/popup-shell-new.module.css";
import vip from "#styles/popups/popup-template-vip.module.css";
import claim from "#styles/popups/shared-bonus-and-claim-success.module.css";
import { Shine } from "../effects/shine.tsx";
import { PopupShellNew } from "./popup-shell-new.tsx";
import { PopupTemplate, type PopupTemplateProps } from "./popup-template.tsx";
import { PopupTemplateVip } from "./popup-template-vip.tsx";
import classes from "./popups-gallery.module.css";
import decorations from "./side-decoration.module.css";

/**
 * A button shows only when it has a handler, so even a specimen that does nothing needs one.
 */
const nothing = () => {};
/**
 * The title has angle brackets to show that a value is put in as plain text. The question and the
 * error share this object.
 */
const values = { gameTitle: "Legend of the Emerald Dragon <Deluxe>", email: "support@quillora.example" };

/**
 * Typed with the default key, so that entries with different message keys fit into one record.
 * Each entry is spread as the whole set of props: `wait` has no handler and so no button, `title
 * only` has no paragraph, and `with a way out` alone has a close button.
 */
const messages: Record<string, PopupTemplateProps> = {
  notice: {
    titleKey: "popups.bonusAlreadyClaimed.title",
    messageKey: "popups.bonusAlreadyClaimed.description",
    buttonTextKey: "common.ok",
    onAction: nothing,
  },
  question: {
    titleKey: "popups.closeGameSession.title",
    messageKey: "popups.closeGameSession.description2",
    translationReplacementKeys: values,
    buttonTextKey: "common.no",
    onAction: nothing,
    buttonSecondTextKey: "common.yes",
    onSecondAction: nothing,
  },
  "with a way out": {
    titleKey: "popups.slotTours.switchTour.headline",
    messageKey: "popups.slotTours.switchTour.description",
    buttonTextKey: "popups.slotTours.switchTour.button",
    onAction: nothing,
    onActionCloseBtn: nothing,
  },
  "long buttons": {
    titleKey: "overlays.preferences.account.profile.deletepayment.title",
    messageKey: "popups.deletepayment.confirmrequest.text",
    buttonTextKey: "common.cancel",
    onAction: nothing,
    buttonSecondTextKey: "overlays.preferences.account.profile.removeWarning.confirm.browser",
    onSecondAction: nothing,
  },
  error: {
    styleCSS: "popup-red-error",
    titleKey: "popup.noEmailClient.headline",
    messageKey: "popup.noEmailClient.description",
    translationReplacementKeys: values,
    buttonTextKey: "common.ok",
    onAction: nothing,
  },
  "title only": {
    titleKey: "popups.slotbattle.inbound.error",
    buttonTextKey: "common.ok",
    onAction: nothing,
  },
  wait: { titleKey: "popups.iapVerifying.title", loader: true },
};

/**
 * Made once, when the module loads, and shared by three groups. The texts are looked up at that
 * moment and not again when the gallery is drawn anew.
 */
const words = (
  <>
    <h1>{t("popups.bonusAlreadyClaimed.title")}</h1>
    <h2>{t("common.thankyou")}</h2>
    <p>{t("popups.recipeBonus.avatar.description")}</p>
  </>
);

/**
 * The added key is no single class but a pair that `SideDecoration` puts together, so the sheet
 * can't supply it. The function that draws the sides uses the key alone, not `true`.
 */
const sides = { ...decorations, "coins-outside-with-pile": true };
/**
 * `popup-vip` is the look of the popup itself. The classes that remain are passed as `status`,
 * which `PopupTemplateVip` puts on the block around the content.
 */
const { "popup-vip": _, ...statuses } = vip;

export default function PopupsGallery() {
  // The sides need the `claim` sheet, since their two looks are read from it: a name with "stars"
  // in it gets `popup-rays-stars`, while `coins-outside-with-pile` gets `popup-rays-coins`. The
  // popup on rays of light has no `onAction` and so no row of buttons. Those for VIPs show a
  // price, which needs no text key.
  return (
    <>
      <Specimens title="Messages" of={messages}>
        {(name) => <PopupTemplate {...messages[name]} />}
      </Specimens>
      <Specimens title="Looks" of={shell}>
        {(look) => (
          <PopupShellNew
            styleCSS={look}
            onActionCloseBtn={nothing}
            onAction={nothing}
            buttonTextKey="common.claim"
          >
            {words}
          </PopupShellNew>
        )}
      </Specimens>
      <Specimens title="Sides" of={sides}>
        {(look) => (
          <PopupShellNew
            styles={claim}
            styleCSS={look.includes("stars") ? "popup-rays-stars" : "popup-rays-coins"}
            sideDecorationCSS={look}
            onAction={nothing}
            buttonTextKey="common.claim"
          >
            {words}
          </PopupShellNew>
        )}
      </Specimens>
      <Specimens title="On rays of light" of={{ shine: true }}>
        {() => (
          <div className={classes.shining}>
            <PopupShellNew styleCSS="popup-custom-bg" onActionCloseBtn={nothing}>
              <Shine />
              <i className={classes.deal} />
              {words}
            </PopupShellNew>
          </div>
        )}
      </Specimens>
      <Specimens title="For VIPs" of={statuses}>
        {(status) => (
          <PopupTemplateVip
            status={status}
            styles={vip}
            glimmerStyle="all"
            onActionCloseBtn={nothing}
            onAction={nothing}
            buttonStyle="green"
            buttonContent="9,99 €"
          >
            <h1>{t("common.thankyou")}</h1>
            <hr />
            <h4>{status}</h4>
            <h5>{t("popups.recipeBonus.avatar.description")}</h5>
          </PopupTemplateVip>
        )}
      </Specimens>
    </>
  );
}
