/*
 * Frames the lounge with a title bar of two tabs and shows the chosen one below. The choice lives
 * in the UI state of the store: a press dispatches the change, and the new tab comes back through
 * the selector. The content waits until both the levels and the status are known.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { Loaded } from "#ui-kit/loading/loaded.tsx";
import { NavigationTitleBar } from "#ui-kit/title-bars/navigation-title-bar.tsx";
import { ToggleTabButton } from "#ui-kit/title-bars/toggle-tab-button.tsx";
import { Benefits } from "../benefits/benefits.tsx";
import { selectCurrentStatus } from "../vip-state.ts";
import { VipThunks } from "../vip-thunks.ts";
import { StatusTab } from "./status-tab.tsx";

type Tab = NavigationTabs["vipLounge"];

/**
 * The keys must match the names of the tabs, as the tab from the store is looked up here.
 */
const looks = { status: "first-tab", benefits: "second-tab" } as const;

/** Where loyal players see what their loyalty brings. */
export default function VipLoungeOverlay() {
  const dispatch = useAppDispatch();
  const vipStatus = useAppSelector(selectCurrentStatus);
  const tab = useAppSelector((state) => selectUi(state).get("navigationTab").vipLounge);
  // Levels and status are separate entries, so both are checked. A missing status is not the same
  // as the status "none", which is a proper answer.
  const isKnown = useAppSelector((state) => {
    const vip = state.get("vip");
    return vip.get("levels").size > 0 && vip.get("status") !== undefined;
  });
  // Returns a handler, so that naming a tab while rendering doesn't dispatch yet.
  const choose = (chosen: Tab) => () =>
    dispatch(UiActions.changeNavigationTab({ target: "vipLounge", tab: chosen }));
  return (
    <Background styleCSS="vip">
      <NavigationTitleBar
        activeTabCSS={looks[tab]}
        onClose={() => dispatch(UiActions.hideOverlay("vip-lounge"))}
      >
        <ToggleTabButton textKey="vip.popup.title" onAction={choose("status")} />
        <ToggleTabButton textKey="vip.benefits" onAction={choose("benefits")} />
      </NavigationTitleBar>
      {/* Playing brings points as well. Until there was an answer, nobody knows who is a VIP. */}
      <Loaded isKnown={isKnown} load={() => dispatch(VipThunks.fetchLevelsAndStatus())} asksAnew>
        {tab === "status" ? <StatusTab vipStatus={vipStatus} /> : <Benefits vipStatus={vipStatus} />}
      </Loaded>
    </Background>
  );
}
