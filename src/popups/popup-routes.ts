/** Which module draws a popup that is more than a title, a message and buttons. */
import type { AnyScreenModule, DataProps, ScreenModule } from "#overlays/screens/lazy-screen.tsx";
import type { PopupData, PopupType } from "#overlays/ui-records.ts";
import type { UpcomingPopup } from "#overlays/upcoming-screens.ts";
import type { GenericPopupType } from "./generic-popups.ts";

/** Every popup gets its data, the type that it was opened by, and whether it is still on its way in. */
export type PopupProps<Type extends PopupType> = DataProps<PopupData[Type]> & {
  popupType: Type;
  isInEnterTransition: boolean;
};

type RoutedPopup = Exclude<PopupType, UpcomingPopup | GenericPopupType | "app-resume-loading">;

export const popupRoutes: { readonly [Type in RoutedPopup]: ScreenModule<PopupProps<Type>> } = {
  "error-game-session-already-exists": () => import("#game/session/resume-game-session-popup.tsx"),
  "game-not-supported": () => import("#game/screens/game-not-supported-popup.tsx"),
  "highlight-game": () => import("#lobby/highlight/highlight-game-popup.tsx"),
  "highlight-game-highroller-levelup": () => import("#lobby/highlight/highroller-level-up-game-popup.tsx"),
  "report-game-error": () => import("#game/session/trouble/report-game-error-popup.tsx"),
  "resume-game-session": () => import("#game/session/resume-game-session-popup.tsx"),
  "sorvak-disconnected": () => import("#game/session/trouble/waiting-for-server-popup.tsx"),
  "terms-and-conditions": () => import("#accounts/settings/terms-and-conditions-popup.tsx"),
  "unlimited-maxbet-error": () => import("#game/session/trouble/unlimited-maxbet-error-popup.tsx"),
  "waiting-for-server": () => import("#game/session/trouble/waiting-for-server-popup.tsx"),
};

/** Nothing for the generic popups. */
export const getPopupModule = (type: PopupType) => {
  const modules: { readonly [Type in PopupType]?: AnyScreenModule } = popupRoutes;
  return modules[type];
};
