import type { ReactNode } from "react";
import { UserProfile } from "#ui-kit/avatars/user-profile.tsx";
import classes from "./friend-information-box.module.css";

type FriendInformationBoxProps = {
  userId: number;
  description: string;
  friendInformationBoxType?: "plain" | "information" | "warning";
  /** The buttons. */
  children?: ReactNode;
};

/** A player's picture, what there is to say of the player, and what can be done about it. */
export const FriendInformationBox = ({
  userId,
  description,
  friendInformationBoxType = "plain",
  children,
}: FriendInformationBoxProps) => (
  <div className={classes.box}>
    <UserProfile userId={userId} styleCSS="smaller" showVipStatus={false} />
    <p className={classes[friendInformationBoxType]}>{description}</p>
    <div className={classes.buttons}>{children}</div>
  </div>
);
