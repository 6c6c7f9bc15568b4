import { type KeyboardEvent, useEffect, useRef, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { EditModeToggle } from "#ui-kit/lists/edit-mode-toggle.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import { TeamOperations } from "../../teams-thunks.ts";
import classes from "./team-description.module.css";

const MAX_LENGTH = 160;

type TeamDescriptionProps = {
  description: string;
  isUserAdmin: boolean;
  /** Brings the field above a phone's keyboard, and the screen back afterwards. */
  scrollTop: (isEditing: boolean) => void;
};

/** What the admin tells the team. It is kept as soon as the admin leaves the field. */
export function TeamDescription({ description, isUserAdmin, scrollTop }: TeamDescriptionProps) {
  const field = useRef<HTMLTextAreaElement>(null);
  const [isInEditMode, setIsInEditMode] = useState(false);
  const { text, setText, save, hasFailed } = useDraft(description);
  return (
    <section className={classes.section}>
      <h2>{t("overlays.teamMissionsOverview.team.messageFromAdmin.title")}</h2>
      <textarea
        ref={field}
        id="teamDescription"
        name="teamDescription"
        className={classes.field}
        spellCheck={false}
        maxLength={MAX_LENGTH}
        disabled={!isUserAdmin}
        value={text}
        placeholder={t("overlays.teamMissionsOverview.team.messageFromAdmin.empty")}
        onChange={({ target }) => setText(target.value)}
        onKeyDown={keepToTwoLines}
        onFocus={() => {
          scrollTop(true);
          setIsInEditMode(true);
        }}
        onBlur={() => {
          save();
          scrollTop(false);
          setIsInEditMode(false);
        }}
      />
      {hasFailed && !isInEditMode && <WarningWithInfo message={t("popups.unexpectedError.description")} />}
      {isUserAdmin && (
        // Two buttons, so that the end of a press on the one is no press on the other.
        <span key={`${isInEditMode}`} className={classes.toggle}>
          <EditModeToggle
            isInEditMode={isInEditMode}
            onToggle={() => (isInEditMode ? field.current?.blur() : field.current?.focus())}
          />
        </span>
      )}
    </section>
  );
}

const keepToTwoLines = (event: KeyboardEvent<HTMLTextAreaElement>) => {
  if (event.key === "Enter" && event.currentTarget.value.includes("\n")) event.preventDefault();
};

/** What was typed stays until the server has it, also when the field goes away with its screen. */
function useDraft(description: string) {
  const dispatch = useAppDispatch();
  const [draft, setDraft] = useState<string>();
  const [hasFailed, setHasFailed] = useState(false);
  /** On its way to the server. */
  const sent = useRef<string>(undefined);
  const save = async () => {
    if (draft === undefined || draft === sent.current) return;
    sent.current = draft;
    const isSaved = draft === description || (await dispatch(TeamOperations.updateTeamDescription(draft)));
    sent.current = undefined;
    setHasFailed(!isSaved);
    if (isSaved) setDraft((latest) => (latest === draft ? undefined : latest));
  };
  const latestSave = useRef(save);
  useEffect(() => {
    latestSave.current = save;
  });
  useEffect(() => () => void latestSave.current(), []);
  return { text: draft ?? description, setText: setDraft, save, hasFailed };
}
