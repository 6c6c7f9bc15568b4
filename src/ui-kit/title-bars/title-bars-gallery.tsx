/*
 * Shows the title bars with sample content: finished ones from a table, the one with tabs in each
 * of its looks, and the experience display on a bare band. They are all drawn inside one
 * WithState, so they share the same sample state, changed by withProgress.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { BonusNotification } from "../amounts/bonus-notification.tsx";
import { ProfileStarIcon } from "../avatars/profile-star-icon.tsx";
import { Xp } from "../balance/xp.tsx";
import { withProgress } from "../player-fixture.ts";
import { HeaderBackground } from "./header-background.tsx";
import tabs from "./navigation-tabs.module.css";
import { NavigationTitleBar } from "./navigation-title-bar.tsx";
import { TitleBar } from "./title-bar.tsx";
import classes from "./title-bars-gallery.module.css";
import { ToggleTabButton } from "./toggle-tab-button.tsx";

/**
 * Does nothing, but has to be passed: a title bar draws its close button only with a handler. The
 * daily bonus goes without one, and so shows how the title sits beside an empty slot.
 */
const close = () => {};

/**
 * The keys serve twice: Specimens hands them to its child function as names, and bars[name] finds
 * the finished element. Between them the entries cover credits, tickets, both and no currency. The
 * slot tours also give a colour, which reaches the band as an inline style.
 */
const bars = {
  events: (
    <TitleBar currencyType="credits" onClose={close}>
      {t("overlays.events.title")}
    </TitleBar>
  ),
  "daily bonus": <TitleBar currencyType="credits">{t("common.dailyBonus")}</TitleBar>,
  shop: (
    <TitleBar
      currencyType="tickets-and-credits"
      styleCSS="yellow"
      closeStyleCSS="close-shop-coinpacks"
      onClose={close}
    >
      {t("overlays.shop.title")}
    </TitleBar>
  ),
  preferences: (
    <TitleBar styleCSS="yellow" onClose={close}>
      {t("overlays.preferences.title")}
    </TitleBar>
  ),
  "slot tours": (
    <TitleBar currencyType="tickets" lineColor="#1c5fe0" onClose={close}>
      {t("overlays.slotTours.hub.title")}
    </TitleBar>
  ),
};

/**
 * The tab buttons aren't told which of them is active; that comes from activeTabCSS on the bar
 * alone, so each look of the tabs module is one specimen. The first tab has an icon and a label,
 * the last a label with a notification on it.
 */
export default function TitleBarsGallery() {
  return (
    <WithState change={withProgress(42, 60)}>
      <Specimens title="Title bars" of={bars}>
        {(name) => <div className={classes.screen}>{bars[name]}</div>}
      </Specimens>
      <Specimens title="Title bars with tabs" of={tabs}>
        {(look) => (
          <div className={classes.screen}>
            <NavigationTitleBar activeTabCSS={look} onClose={close}>
              <ToggleTabButton textKey="popups.profile.title">
                <ProfileStarIcon styleCSS="small" />
              </ToggleTabButton>
              <ToggleTabButton textKey="overlays.friends.title" />
              <ToggleTabButton textKey="overlays.avatars.title" />
              <ToggleTabButton textKey="overlays.screenshotPinwall.tab">
                <div className={classes.notification}>
                  <BonusNotification />
                </div>
              </ToggleTabButton>
            </NavigationTitleBar>
          </div>
        )}
      </Specimens>
      <Specimens title="Experience in the top bar" of={{ xp: 0 }}>
        {() => (
          <div className={classes.screen}>
            <HeaderBackground>
              <div className={classes.xp}>
                <Xp />
              </div>
            </HeaderBackground>
          </div>
        )}
      </Specimens>
    </WithState>
  );
}
