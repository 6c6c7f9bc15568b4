/*
 * Draws the current popup and, beneath it, a form that an urgent popup has interrupted. The
 * store's selector says which popup is due, useTransitionState turns that into the one on the
 * page, and ScreenLayer moves it and plays its sound. PopupScreen then picks the content: a
 * loader, the generic template, or a module that is loaded when needed.
 */
import { useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { FADE_IN_POPUP_TYPES, TOP_PRIORITY_POPUP_TYPES } from "#overlays/place-lists.ts";
import { keyOf, LazyScreen, useFetchedScreens } from "#overlays/screens/lazy-screen.tsx";
import { ScreenLayer } from "#overlays/screens/screen-layer.tsx";
import { useTransitionState } from "#overlays/screens/transition-state.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { popupHide, popupShow } from "#overlays/ui-actions.ts";
import type { PopupEntry } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { resolveGenericPopup } from "./generic-popups.ts";
import classes from "./popup.module.css";
import { getPopupModule } from "./popup-routes.ts";
import { getPopupSound } from "./popup-sounds.ts";

/** The popup that shows now, above the page and the overlays. */
export function Popups() {
  const { current, spareTap, isInEnterTransition, callbacks } = useTransitionState(
    "popup",
    useAppSelector(popup),
  );
  // Takes all open popups, not just the one that shows.
  useFetchedScreens(
    useAppSelector((state) => selectUi(state).get("popups")),
    getPopupModule,
  );
  // A popup keeps its key when it moves from current to interrupted, so React keeps its component
  // and what was typed there.
  const drawn = [useInterrupted(current), current].filter((popup) => popup !== undefined);
  const type = current?.type;
  const look = type && FADE_IN_POPUP_TYPES.includes(type) ? "fade-in" : "slide-down";
  return (
    <ScreenLayer
      type={type}
      getSound={getPopupSound}
      blockerStyle={classes[type === "highlight-game" ? "popup-blocker-highlight-game" : "popup-blocker"]}
      transition={{ type: "popup", enterType: look, leaveType: look, ...callbacks }}
    >
      {drawn.map((popup) => (
        <div
          key={keyOf(popup)}
          ref={popup === current ? spareTap : undefined}
          className={classes[popup === current ? "popup" : "interrupted-popup"]}
        >
          <PopupScreen popup={popup} isInEnterTransition={isInEnterTransition} />
        </div>
      ))}
    </ScreenLayer>
  );
}

/** A lost line or a pause of the app may come over a form. It stays, unseen, with all that was chosen and typed. */
function useInterrupted(current: PopupEntry | undefined) {
  const open = useAppSelector((state) => selectUi(state).get("popups"));
  const [last, setLast] = useState<PopupEntry>();
  const isInterrupted = current && TOP_PRIORITY_POPUP_TYPES.includes(current.type);
  // Setting state while rendering makes React render again at once, and then current equals last,
  // so it doesn't loop. With a form open, last is the form; when "offline" comes over it, last
  // stays as it is.
  if (!isInterrupted && current !== last) setLast(current);
  // A form that was hidden while covered is no longer among the open popups and isn't drawn again.
  return isInterrupted && last && open.includes(last) ? last : undefined;
}

type PopupScreenProps = { popup: PopupEntry; isInEnterTransition: boolean };

function PopupScreen({ popup, isInEnterTransition }: PopupScreenProps) {
  const dispatch = useAppDispatch();
  const { type, data } = popup;
  // Comes first because this type has no entry in popupRoutes.
  if (type === "app-resume-loading") return <LoaderContent />;
  const generic = resolveGenericPopup(popup, dispatch);
  if (generic) return <PopupTemplate {...generic} />;
  const load = getPopupModule(type);
  return (
    load && (
      <LazyScreen
        load={load}
        props={{ ...data, popupType: type, isInEnterTransition }}
        show={popupShow(popup)}
        hide={popupHide(popup)}
      />
    )
  );
}
