/** Which module draws which overlay. */
import type { AnyScreenModule, DataProps, ScreenModule } from "./screens/lazy-screen.tsx";
import type { OverlayData, OverlayType } from "./ui-records.ts";

/** Every overlay gets its data, the type that it was opened by, and whether it is still on its way in. */
export type OverlayProps<Type extends OverlayType> = DataProps<OverlayData[Type]> & {
  /**
   * Lets a module that serves several overlays tell them apart: `connect` gets "apple-connect" or
   * "email-connect" here. In a module with one overlay it is a single literal.
   */
  overlayType: Type;
  isInEnterTransition: boolean;
};

/**
 * Shared by the four ways to connect: Apple, email, Facebook and Google. The module is fetched
 * when the function is first called, and later calls get the same loaded module, so going from one
 * way to another fetches nothing new. As it stands under four types, the screen has to cope with
 * the data of all four.
 */
const connect = () => import("#accounts/connect/overlays/connect.tsx");
/**
 * Shared by three types only, Apple, email and Google. Facebook has no bonus overlay in this
 * table; its confirmation comes from a module of its own.
 */
const connectBonus = () => import("#accounts/connect/overlays/connect-bonus.tsx");
/**
 * Draws both `team` and `team-missions-invited`, so a change to that screen shows in both. What
 * should differ between them has to hang on `overlayType` or on the data.
 */
const otherTeam = () => import("#teams/overview/other-team.tsx");

/**
 * The mapped type demands an entry for every `OverlayType` and refuses any other name, so a new
 * overlay doesn't compile until it has a module here. Each entry is typed with the props of its
 * own overlay, not with those of overlays in general. The values are functions, so reading the
 * table loads nothing; a module comes only when its function is called. Where two overlays name
 * the same path, as the two high-roller tutorials do, the module is still loaded once. The order
 * of the entries has no effect, since they are looked up by name.
 */
export const overlayRoutes: { readonly [Type in OverlayType]: ScreenModule<OverlayProps<Type>> } = {
  "apple-connect": connect,
  "apple-connect-bonus": connectBonus,
  "arcade-room": () => import("#competitions/arcade-room/overlay/arcade-room.tsx"),
  "big-win": () => import("#game/screens/celebrations/big-win.tsx"),
  "daily-bonus": () => import("#bonuses/daily/daily-bonus.tsx"),
  "email-connect": connect,
  "email-connect-bonus": connectBonus,
  "delete-games": () => import("#device/local-games/delete-games.tsx"),
  events: () => import("#bonuses/events/events.tsx"),
  "facebook-connect": connect,
  "facebook-connect-confirmation": () =>
    import("#accounts/connect/overlays/facebook-connect-confirmation.tsx"),
  "game-highroller-level-selection": () =>
    import("#vip/highroller/bundles/game-highroller-level-selection.tsx"),
  "game-intro": () => import("#game/session/intro/game-intro.tsx"),
  "game-outro": () => import("#game/outro/screen/game-outro.tsx"),
  "game-search": () => import("#lobby/page/search/game-search.tsx"),
  "highroller-bundle": () => import("#vip/highroller/bundles/highroller-bundle-overlay.tsx"),
  "highroller-bundles-available": () => import("#vip/highroller/bundles/highroller-bundles-available.tsx"),
  "highroller-levels-established-tutorial": () =>
    import("#vip/highroller/levels/highroller-levels-tutorial.tsx"),
  "highroller-levels-general-tutorial": () => import("#vip/highroller/levels/highroller-levels-tutorial.tsx"),
  "highroller-levels-intro": () => import("#vip/highroller/levels/highroller-levels-passage.tsx"),
  "highroller-levels-outro": () => import("#vip/highroller/levels/highroller-levels-passage.tsx"),
  "league-ladder-overview": () => import("#teams/league/ladder/league-ladder-overlay.tsx"),
  "legendary-level-reached": () => import("#profile/levels/legendary-level-reached.tsx"),
  "level-up": () => import("#profile/levels/level-up.tsx"),
  "google-connect": connect,
  "google-connect-bonus": connectBonus,
  "mystery-bonus": () => import("#bonuses/mysteries/mystery-bonus-overlay.tsx"),
  "in-app-survey": () => import("#bonuses/surveys/in-app-survey.tsx"),
  "new-shop-level": () => import("#profile/levels/new-shop-level.tsx"),
  "newcomer-lottery-bonus": () => import("#game/screens/celebrations/newcomer-lottery-bonus.tsx"),
  "partner-apps": () => import("#bonuses/partner-apps/partner-apps-overlay.tsx"),
  "piggy-bank": () => import("#shop/piggy-bank/piggy-bank.tsx"),
  "piggy-bank-full": () => import("#shop/piggy-bank/piggy-bank-full.tsx"),
  preferences: () => import("#accounts/settings/preferences/preferences.tsx"),
  "prestige-gem-earned": () => import("#profile/levels/prestige-gem-earned.tsx"),
  "player-profile": () => import("#profile/player-profile/player-profile.tsx"),
  "register-required-info": () => import("#accounts/connect/overlays/register-required-info.tsx"),
  "screenshot-view-consumer": () => import("#friends/screenshots/view/screenshot-view-consumer.tsx"),
  "screenshot-view-creator": () => import("#friends/screenshots/view/screenshot-view-creator.tsx"),
  shop: () => import("#shop/coinpacks/shop.tsx"),
  "shop-game": () => import("#shop/game-shop/shop-game.tsx"),
  "spin-off": () => import("#competitions/spin-off/overlay/spin-off.tsx"),
  "slot-battle": () => import("#competitions/slot-battle/overlay/slot-battle.tsx"),
  "slot-tours-completed": () => import("#competitions/slot-tours/notices/slot-tours-completed.tsx"),
  "slot-tours-hub": () => import("#competitions/slot-tours/hub/slot-tours-hub.tsx"),
  "slot-tours-locked": () => import("#competitions/slot-tours/notices/slot-tours-locked.tsx"),
  "slot-tours-map": () => import("#competitions/slot-tours/map/slot-tours-map-overlay.tsx"),
  "slot-tours-tutorial": () => import("#competitions/slot-tours/notices/slot-tours-tutorial.tsx"),
  "slot-tours-unlocked": () => import("#profile/levels/slot-tours-unlocked.tsx"),
  team: otherTeam,
  "edit-team": () => import("#teams/create/edit-team.tsx"),
  "team-level-up": () => import("#teams/welcome/team-level-up.tsx"),
  "team-locked": () => import("#teams/tutorial/team-locked.tsx"),
  "team-missions-created": () => import("#teams/welcome/team-missions-created.tsx"),
  "team-missions-info-screen": () => import("#teams/tutorial/team-missions-info-screen.tsx"),
  "team-missions-invited": otherTeam,
  "team-missions-joined": () => import("#teams/welcome/team-missions-joined.tsx"),
  "team-missions-no-member": () => import("#teams/join/team-missions-no-member.tsx"),
  "team-missions-tutorial": () => import("#teams/tutorial/team-missions-tutorial.tsx"),
  "team-mission-bonus": () => import("#teams/missions/bonus/team-mission-bonus.tsx"),
  "team-mission-completed": () => import("#teams/missions/team-mission-completed.tsx"),
  "team-league-bonus": () => import("#teams/league/season-end/team-league-bonus.tsx"),
  "team-leagues-elite-division": () => import("#teams/league/division/elite-division.tsx"),
  "team-missions-unlocked": () => import("#profile/levels/team-missions-unlocked.tsx"),
  "terms-and-conditions": () => import("#accounts/terms/terms-and-conditions-overlay.tsx"),
  "team-overview-tabs": () => import("#teams/overview/team-overview-overlay.tsx"),
  "timed-bonus": () => import("#bonuses/timed/timed-bonus-overlay.tsx"),
  "user-switch-loader": () => import("#accounts/connect/user-switch-loader.tsx"),
  video: () => import("#chrome/inbound/video-overlay.tsx"),
  "vip-lounge": () => import("#vip/lounge/vip-lounge-overlay.tsx"),
};

/**
 * Gives back the loading function without calling it, and the same one each time for a type. Types
 * that share a loader get the same function: "apple-connect" and "google-connect" both give
 * `connect`, so comparing the results can't tell two overlays apart. The return type is one for
 * all overlays, for callers that learn the type only at run time. The tie between a type and its
 * props is lost with it, so the caller has to pass the data that belongs to `type`.
 */
export const getOverlayModule = (type: OverlayType): AnyScreenModule => overlayRoutes[type];
