import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectTeamAvatars } from "#profile/avatars-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import { AvatarAndName } from "./avatar-and-name.tsx";
import classes from "./team-form.module.css";

/** What the form holds now: the player's choices, and until then what the own team has. */
function useTeamForm() {
  const form = useAppSelector((state) => state.get("uiTeams").get("editTeam"));
  const team = useAppSelector(TeamSelectors.current);
  const avatars = useAppSelector(selectTeamAvatars);
  const keys = [...avatars.keys()];
  const avatarKey =
    keys.find((key) => key === form.avatarKey) ??
    keys.find((key) => avatars.get(key) === team?.avatarUrl) ??
    keys[0];
  return { ...form, avatars, avatarKey, name: form.name ?? team?.name };
}

type TeamFormProps = {
  mode: "create" | "edit";
  isPublic: boolean;
  isCreatingForFree?: boolean;
  /** Nothing can be done with the form now. */
  isInactive?: boolean;
  label: string;
  /** Between the choices and the button. */
  children?: ReactNode;
};

/** A team's picture and name, and the button that gives them to the server. What it refuses stays in the form. */
export function TeamForm({ isInactive = false, label, children, ...rest }: TeamFormProps) {
  const dispatch = useAppDispatch();
  const { name = "", avatarKey, avatars, nameValidationError, showLoadingButton, hasFailed } = useTeamForm();
  const getButtonLook = () => {
    if (isInactive || nameValidationError || !avatarKey) return "medium-inactive";
    return showLoadingButton ? "medium-loading" : "medium";
  };
  const submit = () => {
    if (avatarKey) dispatch(TeamUiThunks.createOrEditTeam({ ...rest, name, avatarKey }));
  };
  return (
    <>
      <div className={isInactive ? classes["inactive-content"] : undefined}>
        <AvatarAndName
          avatars={avatars}
          avatarKey={avatarKey}
          name={name}
          nameValidationError={nameValidationError}
        />
        {children}
      </div>
      {hasFailed && !nameValidationError && !isInactive && (
        <div className={classes["warning-info"]}>
          <WarningWithInfo message={t("popups.unexpectedError.description")} />
        </div>
      )}
      <Button styleCSS={getButtonLook()} onAction={submit}>
        {label}
      </Button>
    </>
  );
}
