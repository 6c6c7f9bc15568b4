/*
 * Lets the player choose an age from 1 to 100, which stays in the state of this component. From 18
 * on, the button sends `passAgeGate`, which accepts the consent "age_gate" and then wakes
 * `showPage`, where it waits for this page. Below that it asks for a tooltip, and nothing is sent.
 * A failed request puts the warning in place of the description, and the chosen age remains for
 * another try.
 */
import { useState } from "react";
import { tooltipShow } from "#chrome/tooltips/tooltip-actions.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";
import classes from "./age-gate.module.css";
import { PageThunks } from "./page-thunks.ts";
import { useAnswer } from "./use-answer.ts";

const LEGAL_AGE = 18;
/**
 * Index 0 gives 1 and index 99 gives 100, which leaves 0 free to mean that nothing is chosen.
 */
const AGES = Array.from({ length: 100 }, (_, index) => index + 1);

/** Asks for the player's age before anything else. The server learns only that it suffices. */
export default function AgeGate() {
  const [age, setAge] = useState(0);
  const { isSending, hasFailed, send } = useAnswer();
  const dispatch = useAppDispatch();
  // Without the first condition the field would look wrong before the player has chosen anything.
  const isTooYoung = age > 0 && age < LEGAL_AGE;
  const enter = () => {
    if (age >= LEGAL_AGE) send(PageThunks.passAgeGate());
    else dispatch(tooltipShow("AGE_GATE_INVALID"));
  };

  // The inactive look doesn't take the action away: with age 0 a tap still brings the tooltip. At
  // 17 the button looks ready, and the tap explains the refusal.
  const look = isSending ? "big-loading" : age ? "big" : "big-inactive";
  const button = (
    <Button styleCSS={look} onAction={enter}>
      {t("common.letsgo")}
    </Button>
  );
  return (
    <MessagePage title={t("pages.ageGate.title")} button={button}>
      <p>{hasFailed ? <Markup text="warning.serverDown" /> : t("pages.ageGate.description")}</p>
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
        <span className={classes.tip}>
          <TooltipPosition type="AGE_GATE_INVALID" />
        </span>
      </span>
    </MessagePage>
  );
}
