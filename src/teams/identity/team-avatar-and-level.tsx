import classes from "./team-avatar-and-level.module.css";
import { TeamAvatarImage } from "./team-avatar-image.tsx";
import { TeamLevelStar } from "./team-level-star.tsx";

type TeamAvatarAndLevelProps = { avatarUrl?: string | null; teamLevel?: number };

/** A team's picture, as large as its holder. The level is a star at the lower corner. */
export const TeamAvatarAndLevel = ({ avatarUrl, teamLevel }: TeamAvatarAndLevelProps) => (
  <div className={classes.container}>
    <TeamAvatarImage avatarUrl={avatarUrl ?? undefined} />
    {teamLevel ? (
      <div className={classes.star}>
        <TeamLevelStar levelId={teamLevel} styleCSS="small" />
      </div>
    ) : null}
  </div>
);
