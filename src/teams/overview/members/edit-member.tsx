import { useEffect, useRef } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { type MemberAction, possibleActionsOf } from "../../member-actions.ts";
import type { TeamMemberRecord } from "../../team-records.ts";
import { TeamSelectors } from "../../team-selectors.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { EditButton, EditEntry } from "./edit-button.tsx";
import classes from "./edit-member.module.css";

/** The menu opens first, and finds its place. */
const SCROLL_DELAY = 100;

type EditMemberProps = {
  member: TeamMemberRecord;
  isCurrentUser: boolean;
  isFriend: boolean;
  isInEditMode: boolean;
};

/** What the player can do with a member: at once when it is only friendship, else in a menu. */
export function EditMember({ member, isCurrentUser, isFriend, isInEditMode }: EditMemberProps) {
  const dispatch = useAppDispatch();
  const { userId, role } = member;
  const memberName = useSelectUserProfile(userId)?.name ?? "";
  const userRole = useAppSelector(TeamSelectors.userRole);
  const hasRequested = useAppSelector((state) =>
    FriendsSelectors.pendingRequestUserIds(state).includes(userId),
  );
  const actions = possibleActionsOf({ userRole, role, isCurrentUser, isFriend, hasRequested });
  const [first] = actions;
  if (!first) return <div className={classes["btn-container"]} />;
  const toggle = () =>
    dispatch(isInEditMode ? TeamUiThunks.hideEditMember() : TeamUiThunks.showEditMember(userId));
  if (actions.length === 1 && (first === "SEND_FRIEND_REQUEST" || first === "ACCEPT_FRIEND_REQUEST")) {
    return (
      <div className={classes["btn-container"]}>
        <EditButton actionType={first} member={member} memberName={memberName} />
      </div>
    );
  }
  return (
    <div className={classes["btn-container"]}>
      <TouchClick styleCSS="round-dots" onAction={toggle} />
      {isInEditMode && <Menu {...{ actions, member, memberName }} />}
    </div>
  );
}

type MenuProps = { actions: MemberAction[]; member: TeamMemberRecord; memberName: string };

function Menu({ actions, member, memberName }: MenuProps) {
  const menu = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      const { bottom = 0 } = menu.current?.getBoundingClientRect() ?? {};
      if (bottom >= window.innerHeight) menu.current?.scrollIntoView({ block: "end", behavior: "smooth" });
    }, SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return (
    <div ref={menu} className={classes["edit-menu"]}>
      {actions.map((action) => (
        <EditEntry key={action} actionType={action} member={member} memberName={memberName} />
      ))}
    </div>
  );
}
