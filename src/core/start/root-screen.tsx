/** All that the player sees: one page, and what lies over it. */
import { type ComponentType, lazy, Suspense, useEffect, useMemo, useState } from "react";
import { HighlightLayer } from "#chrome/highlights/highlight-layer.tsx";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { wait } from "#core/time/wait.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { popup } from "#overlays/shown-selectors.ts";
import type { Page } from "#overlays/ui-records.ts";
import { Bootup } from "./pages/bootup.tsx";
import { ClientOffline, Maintenance, OverloadError, ServerDown } from "./pages/outage-pages.tsx";
import { UpdateRequired } from "./pages/update-required.tsx";
import { UserBlocked } from "./pages/user-blocked.tsx";
import { ScreenGuard } from "./screen-guard.tsx";

const loadLobby = () => import("#lobby/page/lobby.tsx");

/** What tells of a missing network can't be fetched then; the others come when they are needed. */
const pages: Partial<Record<Page, ComponentType>> = {
  BOOTUP: Bootup,
  CLIENT_OFFLINE: ClientOffline,
  SERVER_DOWN: ServerDown,
  MAINTENANCE: Maintenance,
  OVERLOAD_ERROR: OverloadError,
  UPDATE_REQUIRED: UpdateRequired,
  USER_BLOCKED: UserBlocked,
  LOGIN: lazy(() => import("#accounts/connect/login.tsx")),
  AGE_GATE: lazy(() => import("#accounts/settings/age-gate.tsx")),
  TERMS_AND_CONDITIONS: lazy(() => import("#accounts/settings/terms-and-conditions.tsx")),
  LOBBY: lazy(loadLobby),
  GAME: lazy(() => import("#game/screens/in-game-page.tsx")),
};

/**
 * Nearly every start leads to the lobby, so it is fetched while the player is logged in. It then takes its place in the
 * list itself: what is lazy React holds back for 300 ms, even when it has come already.
 */
const prepareLobby = async () => {
  pages.LOBBY = (await loadLobby()).default;
};

/** Without the stage the player would hear of nothing that happens, so it has to come. */
const loadStage = (): Promise<typeof import("#overlays/stage.tsx")> =>
  import("#overlays/stage.tsx").catch(() => wait(STAGE_RETRY_MS).then(loadStage));
const STAGE_RETRY_MS = 2000;
const Stage = lazy(loadStage);

export function RootScreen() {
  const dispatch = useAppDispatch();
  const page = useAppSelector(PageSelectors.current);
  const { locale } = useAppSelector(selectSystem);
  const hasPopup = useAppSelector((state) => popup(state) !== undefined);
  const [hasFirstPage, setHasFirstPage] = useState(false);
  // While a page shows, its component stays the same.
  const ShownPage = useMemo(() => pages[page] ?? Bootup, [page]);
  useEffect(() => void prepareLobby().catch(() => {}), []);
  return (
    // Another language draws everything anew.
    <ScreenGuard key={locale} onError={(error) => dispatch(ErrorHandler.log(error))}>
      <Suspense fallback={<Bootup />}>
        <ShownPage />
        {page !== "BOOTUP" && <Arrival onArrival={setHasFirstPage} />}
      </Suspense>
      <HighlightLayer />
      {(hasFirstPage || hasPopup) && (
        <Suspense>
          <Stage />
        </Suspense>
      )}
    </ScreenGuard>
  );
}

/** Tells when the page has been there for a moment. Its pictures come before what lies over it, unless that is needed. */
function Arrival({ onArrival }: { onArrival: (hasArrived: true) => void }) {
  useEffect(() => {
    const timer = setTimeout(onArrival, STAGE_DELAY_MS, true);
    return () => clearTimeout(timer);
  }, [onArrival]);
  return null;
}
const STAGE_DELAY_MS = 1000;
