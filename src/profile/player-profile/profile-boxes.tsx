/*
 * Turns the three things that usePlayerProfile returns into a profile, a loader or a notice.
 */
import { t } from "#core/i18n/i18n.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { BiggestWins } from "./biggest-wins.tsx";
import classes from "./profile-boxes.module.css";
import { TeamDetails } from "./team-details.tsx";
import { usePlayerProfile } from "./use-player-profile.ts";
import { type ProfileViewType, UserDetails } from "./user-details.tsx";

/** A player's page. What is known from an earlier look shows until there is news. */
export function ProfileBoxes({ userId, viewType }: { userId: number; viewType: ProfileViewType }) {
  const { profile, answer, load } = usePlayerProfile(userId);
  // A known profile goes before any answer, so a reload that fails leaves the boxes standing and
  // shows no notice.
  if (profile) {
    return (
      <>
        <UserDetails profile={profile} viewType={viewType} />
        <TeamDetails profile={profile} />
        <BiggestWins wins={profile.biggestWins} viewType={viewType} />
      </>
    );
  }
  // No answer means that the question is under way, which is also the case after a retry, because
  // load clears the answer first. A refusal offers no retry, any other failure does.
  if (!answer) return <LoaderContent styleCSS="loader" />;
  return (
    <div className={classes.notice}>
      {answer === "refused" ? (
        <p>{t("popups.profile.notAvailable")}</p>
      ) : (
        <>
          <p>{t("popups.gameConnectionError.description")}</p>
          <Button onAction={load}>{t("warning.retry")}</Button>
        </>
      )}
    </div>
  );
}
