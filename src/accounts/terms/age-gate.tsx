import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { MessagePage } from "#core/start/pages/message-page.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import classes from "./age-gate.module.css";
import { PageThunks } from "./page-thunks.ts";
import { useAnswer } from "./use-answer.ts";

const LEGAL_AGE = 18;
const AGES = Array.from({ length: 100 }, (_, index) => index + 1);

/** Asks for the player's age before anything else. The server learns only that it suffices. */
export default function AgeGate() {
  const [age, setAge] = useState(0);
  const { isSending, hasFailed, send } = useAnswer();
  const isTooYoung = age > 0 && age < LEGAL_AGE;

  const button =
    age >= LEGAL_AGE ? (
      <Button styleCSS={isSending ? "big-loading" : "big"} onAction={() => send(PageThunks.passAgeGate())}>
        {t("common.letsgo")}
      </Button>
    ) : (
      <Button styleCSS="big-inactive">{t("common.letsgo")}</Button>
    );
  return (
    <MessagePage title={t("pages.ageGate.title")} button={button}>
      <p>
        {hasFailed ? (
          <Markup text="warning.serverDown" />
        ) : (
          t(isTooYoung ? "pages.ageGate.error.description" : "pages.ageGate.description")
        )}
      </p>
      <span className={classes.frame}>
        <select
          className={classes[isTooYoung ? "select-error" : age ? "select" : "select-inactive"]}
          value={age}
          onChange={({ target }) => setAge(Number(target.value))}
        >
          <option value={0} disabled>
            –
          </option>
          {AGES.map((each) => (
            <option key={each}>{each}</option>
          ))}
        </select>
      </span>
    </MessagePage>
  );
}
