/*
 * Lets the player choose picture and name of a team. The parent passes in the current values,
 * while the carousel and the name input take care of changes. As long as no picture is chosen, a
 * loader or a button to try again takes the carousel's place.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { TeamNameError } from "../team-records.ts";
import classes from "./avatar-and-name.module.css";
import { AvatarCarousel } from "./avatar-carousel.tsx";
import { NameInput } from "./name-input.tsx";
import { fetchTeamAvatars } from "./team-avatars-thunks.ts";

type AvatarAndNameProps = {
  /**
   * From a picture's key to its URL. The order of the entries is their order in the ring.
   */
  avatars: ReadonlyMap<string, string>;
  /** The chosen one. */
  avatarKey?: string;
  name: string;
  nameValidationError?: TeamNameError;
};

export const AvatarAndName = ({ avatars, avatarKey, name, nameValidationError }: AvatarAndNameProps) => (
  <div className={classes.box}>
    <h2>{t("overlays.teamMissionsNoMember.create.imageAndName")}</h2>
    {avatarKey ? (
      // A ring of other pictures begins anew.
      <AvatarCarousel key={[...avatars.keys()].join()} avatars={avatars} avatarKey={avatarKey} />
    ) : (
      <MissingAvatars />
    )}
    <NameInput name={name} nameValidationError={nameValidationError} />
  </div>
);

function MissingAvatars() {
  const dispatch = useAppDispatch();
  // Tells a failed state from a pending one: true offers the button that fetches the pictures
  // again, false shows the loader.
  const areMissing = useAppSelector((state) => state.get("avatars").areTeamAvatarsMissing);
  return (
    <div className={classes["avatar-loader"]}>
      {areMissing ? (
        <Button onAction={() => dispatch(fetchTeamAvatars())}>{t("warning.retry")}</Button>
      ) : (
        <LoaderContent styleCSS="loader" />
      )}
    </div>
  );
}
