/** The survey itself, as an outside service would show it: one question of each kind. */
import type { Words } from "../words.ts";

/**
 * The kind picks the form field in fieldOf, and the texts are kept in both languages until the
 * page is built for one.
 */
interface Question {
  ask: Words;
  kind: "one" | "several" | "list" | "stars" | "slider" | "line" | "text";
  /**
   * Read for "one", "several" and "list"; the other kinds bring their own fields and go without.
   */
  choices?: Words[];
}

/**
 * For names that read alike in both languages, such as those of games.
 */
const same = (text: string): Words => ({ en: text, de: text });

/**
 * The place in this list becomes the name of the form field, from "0" for the first question on,
 * so a new order renames the fields.
 */
const questions: Question[] = [
  {
    kind: "one",
    ask: { en: "When do you play most?", de: "Wann spielst du am meisten?" },
    choices: [
      { en: "On the way", de: "Unterwegs" },
      { en: "On the sofa", de: "Auf dem Sofa" },
      { en: "In meetings", de: "In Besprechungen" },
    ],
  },
  {
    kind: "several",
    ask: { en: "What do you like in a slot?", de: "Was gefällt dir an einem Slot?" },
    choices: [
      { en: "Free games", de: "Freispiele" },
      { en: "Jackpots", de: "Jackpots" },
      { en: "Funny animals", de: "Lustige Tiere" },
      { en: "Good music", de: "Gute Musik" },
    ],
  },
  {
    kind: "list",
    ask: { en: "Your favourite?", de: "Dein Liebling?" },
    choices: ["Honey Heist", "Llama Drama", "Snail Mail Express", "Midnight Bakery"].map(same),
  },
  { kind: "stars", ask: { en: "How do you like the lobby?", de: "Wie gefällt dir die Lobby?" } },
  {
    kind: "slider",
    ask: { en: "How many friends play, too?", de: "Wie viele deiner Freunde spielen auch?" },
  },
  { kind: "line", ask: { en: "A name for our next snail?", de: "Ein Name für unsere nächste Schnecke?" } },
  { kind: "text", ask: { en: "What else shall we know?", de: "Was sollen wir noch wissen?" } },
];

const send: Words = { en: "Send", de: "Abschicken" };
/**
 * It lands between double quotes inside the page's script, so a translation must not contain one.
 */
const thanks: Words = { en: "Thank you!", de: "Vielen Dank!" };

/**
 * Returns the markup for one question's field. Radio buttons and checkboxes send the text in the
 * player's language as their value, so the same choice reads "On the sofa" or "Auf dem Sofa".
 */
const fieldOf = ({ kind, choices = [] }: Question, name: string, language: keyof Words) => {
  // The input is invisible by the stylesheet, and the span after it is drawn as the button. The
  // rules ":checked + span" and ":focus-visible + span" need the span right behind the input.
  const tick = (type: "radio" | "checkbox", value: string) =>
    `<label><input type="${type}" name="${name}" value="${value}" /><span>${value}</span></label>`;
  const values = choices.map((choice) => choice[language]);
  // Each kind needs its case: without one the function returns undefined, and the page would show
  // that word.
  switch (kind) {
    case "one":
      return values.map((value) => tick("radio", value)).join("");
    case "several":
      return values.map((value) => tick("checkbox", value)).join("");
    case "list":
      // The empty option comes first because a select begins with its first one; otherwise a game
      // would seem chosen before the player has touched it.
      return `<select name="${name}">${["", ...values].map((value) => `<option>${value}</option>`).join("")}</select>`;
    case "stars":
      return ["★", "★★", "★★★", "★★★★", "★★★★★"].map((value) => tick("radio", value)).join("");
    case "slider":
      // The handler writes to the element right after the slider, so the output must stay there.
      // It begins with 0 to agree with the slider's first value.
      return `<input type="range" name="${name}" max="10" value="0" oninput="nextElementSibling.value = value" /><output>0</output>`;
    case "line":
      // Without a type on purpose of the stylesheet: "input:not([type])" gives this field its full
      // width and border.
      return `<input name="${name}" maxlength="40" />`;
    case "text":
      return `<textarea name="${name}" rows="3"></textarea>`;
  }
};

/**
 * Builds the whole page for one language. On sending, the script keeps the browser from loading a
 * new page, puts the thanks in place of the form, so that it can't be sent twice, and tells the
 * window around it that the survey is completed. The answers themselves go nowhere, and as no
 * field is required, an empty form completes the survey, too.
 */
export const surveyPage = (language: keyof Words) => `<!doctype html>
<html lang="${language}">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Quillora</title>
  <style>
    body { margin: 0 auto; padding: 24px 90px; max-width: 860px; font: 26px/1.4 sans-serif; color: #2b1745 }
    fieldset, h1 { margin: 0 0 20px; padding: 20px 28px; border: 0; border-radius: 20px; background: #fffaf0 }
    h1 { text-align: center }
    legend { float: left; width: 100%; margin-bottom: 12px; font-weight: bold }
    legend + * { clear: left }
    label { display: inline-block; margin: 0 12px 12px 0; cursor: pointer }
    label input { position: absolute; opacity: 0 }
    label span { display: block; padding: 8px 20px; border: 2px solid #b79be0; border-radius: 40px }
    :checked + span { border-color: #6a2fc4; background: #6a2fc4; color: white }
    :focus-visible + span { outline: 3px solid #ffc93a }
    select, textarea, input:not([type]) { box-sizing: border-box; width: 100%; padding: 10px 14px; border: 2px solid #b79be0; border-radius: 12px; background: white; font: inherit }
    [type="range"] { width: 80%; vertical-align: middle; accent-color: #6a2fc4 }
    output { margin-left: 20px; font-weight: bold }
    button { display: block; margin: 0 auto 40px; padding: 14px 60px; border: 0; border-radius: 40px; background: #ffc93a; font: bold 30px sans-serif; color: inherit; cursor: pointer }
  </style>
  <form>
    ${questions
      .map(
        (question, index) =>
          `<fieldset><legend>${question.ask[language]}</legend>${fieldOf(question, `${index}`, language)}</fieldset>`,
      )
      .join("\n    ")}
    <button>${send[language]}</button>
  </form>
  <script>
    document.querySelector("form").onsubmit = (event) => {
      event.preventDefault();
      event.target.outerHTML = "<h1>${thanks[language]}</h1>";
      parent.postMessage({ zohosurvey_respondentStatus: "completed" }, "*");
    };
  </script>
</html>`;
