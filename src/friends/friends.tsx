/*
 * Shows the tab of friends that the UI state names, and loads its data whenever that tab changes.
 * The status in the store decides between loader, content and a warning with a retry, but counts
 * only once the current tab has been asked for. With READY, the content is a list, the way to find
 * friends or a message for an empty list, and leaving the active tab acknowledges the new friends.
 */
import { useEffect, useState } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { NotificationBoxes } from "./boxes/notification-boxes.tsx";
import { Find } from "./find.tsx";
import classes from "./friends.module.css";
import { FriendsNavigation } from "./friends-navigation.tsx";
import { FriendsSelectors } from "./friends-selectors.ts";
import { FriendsThunks } from "./friends-thunks.ts";
import { FriendsList } from "./list/friends-list.tsx";
import { NoFriends } from "./no-friends.tsx";
import { NoInactiveFriends } from "./no-inactive-friends.tsx";

type Tab = NavigationTabs["friends"];

/** The player's friends, those who want to be, and the way to more. */
export function Friends({ isInEnterTransition }: { isInEnterTransition: boolean }) {
  const dispatch = useAppDispatch();
  const tab = useAppSelector((state) => selectUi(state).get("navigationTab").friends);
  const status = useInitializationStatus(tab);
  const choose = (tab: Tab) => dispatch(UiActions.changeNavigationTab({ target: "friends", tab }));
  // Stands after the hooks, which must run in each render. The data is thus already asked for
  // while the overlay is still coming in.
  if (isInEnterTransition) return <LoaderContent />;
  return (
    <Scroller>
      <NotificationBoxes />
      <div className={classes.column}>
        <FriendsNavigation activeTab={tab} onTabClick={choose} />
        {status === "INITIALIZING" && <LoaderContent />}
        {status === "READY" && <TabContent tab={tab} onFind={() => choose("find")} />}
        {status === "ERROR" && (
          <div className={classes.error}>
            <WarningContent
              messageKey="overlays.friends.error"
              buttonTextKey="warning.retry"
              onAction={() => dispatch(FriendsThunks.fetchCurrentTabData())}
            />
          </div>
        )}
      </div>
    </Scroller>
  );
}

/** Asks for what each tab shows when the player comes to it. What was there the last time doesn't show before that. */
function useInitializationStatus(tab: Tab) {
  const dispatch = useAppDispatch();
  const [askedFor, setAskedFor] = useState<Tab>();
  const status = useAppSelector((state) => state.get("friends").get("initializationStatus"));
  useEffect(() => {
    dispatch(FriendsThunks.fetchCurrentTabData());
    setAskedFor(tab);
  }, [dispatch, tab]);
  // Effects run after rendering, so the first render with a new tab still sees the status of the
  // last one. Going from active to find, askedFor is "active" and the loader shows until the
  // effect has set it to "find".
  return askedFor === tab ? status : "INITIALIZING";
}

function TabContent({ tab, onFind }: { tab: Tab; onFind: () => void }) {
  const active = useAppSelector(FriendsSelectors.active);
  const inactive = useAppSelector(FriendsSelectors.inactive);
  const hasNotifications = useAppSelector(FriendsSelectors.hasNotifications);
  // Has to precede the returns below, as hooks must. This component is mounted only while the
  // status is READY, so a change of status counts as leaving too.
  useAcknowledgeWhenLeft(tab);
  if (tab === "find") return <Find />;
  const friends = tab === "active" ? active : inactive;
  // The key makes React build a new list for each tab, so no state of one carries over to the
  // other.
  if (friends.size > 0) {
    return <FriendsList key={tab} navigationTab={tab} friends={friends} renderDelayedType="FRIENDS_LIST" />;
  }
  // With no friends of either kind, the inactive tab falls through to NoFriends. The active tab
  // shows nothing here if there are notifications, which stand above it already.
  if (tab === "inactive" && active.size > 0) return <NoInactiveFriends />;
  return tab === "active" && hasNotifications ? null : <NoFriends onFind={onFind} />;
}

/** Whoever has been with the active friends has read who is new among them, also when no friend is active just now. */
function useAcknowledgeWhenLeft(tab: Tab) {
  const dispatch = useAppDispatch();
  // Just the cleanup acts, and it sees the tab being left: from active to find it acknowledges, on
  // the way back it doesn't. Unmounting runs it as well.
  useEffect(
    () => () => {
      if (tab === "active") dispatch(FriendsThunks.acknowledge());
    },
    [dispatch, tab],
  );
}
