/** Leads what happens outside the store to it: the features' own lines, in the order in which they are wired. */
import { wireProfiles } from "#accounts/connect/profiles-wiring.ts";
import { wireSettings } from "#accounts/settings/settings-wiring.ts";
import { setRealtimeDispatch } from "#app/realtime/realtime-events.ts";
import { wireBootup } from "#app/start/bootup-wiring.ts";
import { wireSystem } from "#app/system/system-wiring.ts";
import { wireBonuses } from "#bonuses/bonuses-wiring.ts";
import { wireChrome } from "#chrome/chrome-wiring.ts";
import { wireOpenUrl } from "#chrome/inbound/open-url-wiring.ts";
import { wireArcadeRooms } from "#competitions/arcade-room/arcade-room-wiring.ts";
import { wireSlotBattle } from "#competitions/slot-battle/slot-battle-wiring.ts";
import { wireSpinOff } from "#competitions/spin-off/spin-off-wiring.ts";
import type { Wire } from "#core/store/root-state.ts";
import { wireLocalGames } from "#device/local-games/local-games-wiring.ts";
import { wireNotifications } from "#device/notifications/notifications-wiring.ts";
import { wirePush } from "#device/push/push-wiring.ts";
import { wireSplashScreen } from "#device/splash-screen-wiring.ts";
import { wireScreenshots } from "#friends/screenshots/screenshots-wiring.ts";
import { wireShop } from "#shop/shop-wiring.ts";
import { wireTeams } from "#teams/teams-wiring.ts";
import { wireVip } from "#vip/vip-wiring.ts";

/**
 * setRealtimeDispatch stands last, so the features are wired before the realtime events get hold
 * of dispatch. A new wiring file needs an entry here besides its import, as the test of these
 * lists looks only for the path in the text. The game's wiring is that test's one exception.
 */
const features: readonly Wire[] = [
  wireArcadeRooms,
  wireBonuses,
  wireBootup,
  wireChrome,
  wireLocalGames,
  wireNotifications,
  wireOpenUrl,
  wireProfiles,
  wirePush,
  wireScreenshots,
  wireSettings,
  wireShop,
  wireSlotBattle,
  wireSpinOff,
  wireSplashScreen,
  wireSystem,
  wireTeams,
  wireVip,
  setRealtimeDispatch,
];

/** Once, before the services start to report. */
export const wireEvents: Wire = (dispatch) => {
  // Nothing remembers that this has run: a second call would wire each feature again. Results are
  // ignored, so nothing asynchronous is waited for, and an exception would leave the features
  // after it unwired.
  for (const wire of features) wire(dispatch);
};
