import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfile } from "../avatars/user-profile.tsx";
import { CreditsWithCoin } from "./credits-with-coin.tsx";
import classes from "./user-with-credits.module.css";

/** Lets a player recognise an account by its face, name and balance. */
export function UserWithCredits({ userId, credits }: { userId: number; credits: number }) {
  const name = useSelectUserProfile(userId)?.name;
  return (
    <div className={classes.box}>
      <UserProfile userId={userId} styleCSS="extra-small" disableOpenProfile />
      {name}
      <CreditsWithCoin credits={credits} />
    </div>
  );
}
