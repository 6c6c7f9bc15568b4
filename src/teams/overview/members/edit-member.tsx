/*
 * Shows the control at the end of a member's row: a button with dots that toggles a menu, a single
 * friendship button, or nothing. Whether the menu is open is decided outside and handed in, while
 * a tap only dispatches the request to show or hide it. The menu scrolls itself into view once
 * after it has appeared.
 */
import { useEffect, useRef } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { TeamMemberRecord } from "../../team-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { EditButton, EditEntry } from "./edit-button.tsx";
import classes from "./edit-member.module.css";
import { type MemberAction, needMenu } from "./member-actions.ts";

/** The menu opens first, and finds its place. */
const SCROLL_DELAY = 100;

type EditMemberProps = {
  member: TeamMemberRecord;
  actions: readonly MemberAction[];
  /** The menu is open. */
  isInEditMode: boolean;
};

/** What the player can do with a member: at once when it is only friendship, else in a menu. */
export function EditMember({ member, actions, isInEditMode }: EditMemberProps) {
  const dispatch = useAppDispatch();
  const { userId } = member;
  const memberName = useSelectUserProfile(userId)?.name ?? "";
  // Undefined for an empty list, in which case no button is drawn. Without a menu the list holds
  // at most the one friendship action, so the first is enough.
  const [first] = actions;
  const toggle = () =>
    dispatch(isInEditMode ? TeamUiThunks.hideEditMember() : TeamUiThunks.showEditMember(userId));
  return (
    <div className={classes["btn-container"]}>
      {needMenu(actions) ? (
        <TouchClick styleCSS="round-dots" onAction={toggle} />
      ) : (
        first && <EditButton actionType={first} member={member} memberName={memberName} />
      )}
      {isInEditMode && <Menu actions={actions} member={member} memberName={memberName} />}
    </div>
  );
}

type MenuProps = { actions: readonly MemberAction[]; member: TeamMemberRecord; memberName: string };

function Menu({ actions, member, memberName }: MenuProps) {
  const menu = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const timer = setTimeout(() => {
      // Without an element the bottom counts as 0, which is never beyond the window, so nothing
      // scrolls.
      const { bottom = 0 } = menu.current?.getBoundingClientRect() ?? {};
      // In a window 800 high, a bottom edge at 850 scrolls and one at 700 doesn't.
      if (bottom >= window.innerHeight) menu.current?.scrollIntoView({ block: "end", behavior: "smooth" });
    }, SCROLL_DELAY);
    // A menu closed within the delay must not scroll afterwards.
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
