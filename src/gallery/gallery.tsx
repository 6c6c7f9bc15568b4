// The gallery: every look and component of the app, on the screens that it is made for. Each `*-gallery.tsx` beside
// the components is one page. The development server shows it at /src/gallery/; it is no part of the app.

import { StrictMode, useState } from "react";
import { createRoot } from "react-dom/client";
import { LANGUAGES } from "#core/i18n/locale-data.ts";

const pages = Object.keys(import.meta.glob("/src/**/*-gallery.tsx")).sort();
const screens = ["800×360", "1024×600", "1280×800"];

/** "/src/ui-kit/buttons/buttons-gallery.tsx" is "ui-kit › buttons". */
const titleOf = (page: string) =>
  page
    .slice("/src/".length, -"-gallery.tsx".length)
    .replace(/([\w-]+)\/\1$/, "$1")
    .replaceAll("/", " › ");

function Gallery() {
  const [page, pageChoices] = useChoice("page", pages, pages[0], titleOf);
  const [screen, screenChoices] = useChoice("screen", screens, "800×360");
  const [language, languageChoices] = useChoice("language", LANGUAGES, "en");
  const [width, height] = screen.split("×");
  return (
    <>
      <nav>
        <h1>Gallery</h1>
        {pageChoices}
      </nav>
      <main>
        <header>
          {screenChoices}
          <hr />
          {languageChoices}
        </header>
        <iframe
          title="stage"
          src={`./stage.html?${new URLSearchParams({ page, language })}`}
          width={width}
          height={height}
        />
      </main>
    </>
  );
}

/** What is chosen, and the buttons to choose by. The address keeps it, for a reload or to pass on. */
function useChoice(
  name: string,
  choices: readonly string[],
  first = "",
  titleOf = (choice: string) => choice,
) {
  const address = () => new URLSearchParams(location.hash.slice(1));
  const [chosen, setChosen] = useState(() => address().get(name) ?? first);
  const choose = (choice: string) => {
    const next = address();
    next.set(name, choice);
    history.replaceState(null, "", `#${next}`);
    setChosen(choice);
  };
  const buttons = choices.map((choice) => (
    <button key={choice} type="button" aria-pressed={choice === chosen} onClick={() => choose(choice)}>
      {titleOf(choice)}
    </button>
  ));
  return [chosen, buttons] as const;
}

createRoot(document.body).render(
  <StrictMode>
    <Gallery />
  </StrictMode>,
);
