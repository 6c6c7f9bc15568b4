/** All that the player sees: one page, and what lies over it. */
import { type ComponentType, lazy, Suspense, useEffect, useState } from "react";
import { HighlightLayer } from "#chrome/highlights/highlight-layer.tsx";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { beginAgain, forgetAttempts } from "#core/start/begin-again.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { loadCode } from "#device/load-code.ts";
import { LobbyGames } from "#lobby/page/list/lobby-games.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { Layer } from "#overlays/screens/covers.tsx";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import type { Page } from "#overlays/ui-records.ts";
import { FailureGuard } from "#ui-kit/loading/failure-guard.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { prepared } from "#ui-kit/loading/prepared.tsx";
import { Bootup } from "./pages/bootup.tsx";
import { ClientOffline, Maintenance, OverloadError, ServerDown } from "./pages/outage-pages.tsx";
import { UnexpectedError } from "./pages/unexpected-error.tsx";

const Lobby = prepared(() => loadCode(() => import("#lobby/page/lobby.tsx")));

const late = (load: () => Promise<{ default: ComponentType }>) => lazy(() => loadCode(load));

/** What tells of a missing network can't be fetched then; the others come when they are needed. */
const pages: Record<Page, ComponentType> = {
  BOOTUP: Bootup,
  CLIENT_OFFLINE: ClientOffline,
  SERVER_DOWN: ServerDown,
  MAINTENANCE: Maintenance,
  OVERLOAD_ERROR: OverloadError,
  UPDATE_REQUIRED: late(() => import("./pages/update-required.tsx")),
  USER_BLOCKED: late(() => import("./pages/user-blocked.tsx")),
  LOGIN: late(() => import("#accounts/connect/login.tsx")),
  AGE_GATE: late(() => import("#accounts/terms/age-gate.tsx")),
  TERMS_AND_CONDITIONS: late(() => import("#accounts/terms/terms-and-conditions.tsx")),
  LOBBY: Lobby,
  GAME: late(() => import("#game/screens/in-game-page.tsx")),
};

/** Without the stage the player would hear of nothing that happens. */
const Stage = late(() => import("#overlays/stage.tsx"));

export function RootScreen() {
  const dispatch = useAppDispatch();
  const page = useAppSelector(PageSelectors.current);
  const locale = useAppSelector((state) => selectSystem(state).locale);
  const isCovered = useAppSelector((state) => Boolean(overlay(state) ?? popup(state)));
  const [hasFirstPage, setHasFirstPage] = useState(false);
  const ShownPage = pages[page];
  // Nearly every start leads to the lobby, so it is fetched with its games while the player is logged in.
  useEffect(() => {
    Lobby.prepare();
    LobbyGames.prepare();
  }, []);
  /** By itself, or sooner if the player wants it. */
  const startAnew = (error: unknown) => {
    dispatch(ErrorHandler.log(error));
    beginAgain();
  };
  return (
    // Another language draws everything anew.
    <FailureGuard key={locale} onFailure={startAnew} fallback={<UnexpectedError />}>
      <Layer name="page">
        <Suspense fallback={<Bootup />}>
          <ShownPage />
          {page !== "BOOTUP" && <Arrival onArrival={setHasFirstPage} />}
        </Suspense>
      </Layer>
      <HighlightLayer />
      {(hasFirstPage || isCovered) && (
        <Suspense fallback={isCovered && <LoaderContent styleCSS="loader-stage" />}>
          <Stage />
        </Suspense>
      )}
    </FailureGuard>
  );
}

/** Tells when the page has been there for a moment. Its pictures come before what lies over it, unless that is needed. */
function Arrival({ onArrival }: { onArrival: (hasArrived: true) => void }) {
  useEffect(() => {
    FirstScreen.arrive();
    const timer = setTimeout(() => {
      forgetAttempts();
      onArrival(true);
    }, STAGE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [onArrival]);
  return null;
}
const STAGE_DELAY_MS = 1000;
