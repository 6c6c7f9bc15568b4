// The gallery: every look and component of the app on the screens that it is made for. Each `*-gallery.tsx` beside
// the components is one page. Served by the development server at /src/gallery/, and no part of the app.

import { StrictMode, useState } from "react";
import { createRoot } from "react-dom/client";
import { LANGUAGES } from "#core/i18n/locale-data.ts";

const pages = Object.keys(import.meta.glob("/src/**/*-gallery.tsx")).sort();
const titleOf = (page: string) =>
  page.slice("/src/".length).replace("-gallery.tsx", "").replaceAll("/", " › ");

const screens = {
  phone: { width: 800, height: 360 },
  "short tablet": { width: 1024, height: 600 },
  tablet: { width: 1280, height: 800 },
};
type Screen = keyof typeof screens;

/** The choices stand in the address, so that a reload keeps them and a link can be passed on. */
function useChoice<Choice extends string>(name: string, choices: readonly Choice[]) {
  const [params] = useState(() => new URLSearchParams(location.hash.slice(1)));
  const [choice, setChoice] = useState(choices.find((each) => each === params.get(name)) ?? choices[0]);
  const choose = (next: Choice) => {
    const current = new URLSearchParams(location.hash.slice(1));
    current.set(name, next);
    history.replaceState(null, "", `#${current}`);
    setChoice(next);
  };
  return [choice, choose] as const;
}

function Gallery() {
  const [page, setPage] = useChoice("page", pages);
  const [screen = "phone", setScreen] = useChoice<Screen>("screen", ["phone", "short tablet", "tablet"]);
  const [language = "en", setLanguage] = useChoice("language", LANGUAGES);
  return (
    <>
      <nav>
        <h1>Gallery</h1>
        {pages.map((each) => (
          <Choice key={each} isChosen={each === page} onChoose={() => setPage(each)}>
            {titleOf(each)}
          </Choice>
        ))}
      </nav>
      <main>
        <header>
          {(["phone", "short tablet", "tablet"] as const).map((each) => (
            <Choice key={each} isChosen={each === screen} onChoose={() => setScreen(each)}>
              {each} {screens[each].width} × {screens[each].height}
            </Choice>
          ))}
          <hr />
          {LANGUAGES.map((each) => (
            <Choice key={each} isChosen={each === language} onChoose={() => setLanguage(each)}>
              {each}
            </Choice>
          ))}
        </header>
        <iframe
          title="stage"
          key={language}
          src={`./stage.html?${new URLSearchParams({ page: page ?? "", language })}`}
          {...screens[screen]}
        />
      </main>
    </>
  );
}

type ChoiceProps = { isChosen: boolean; onChoose: () => void; children: React.ReactNode };

const Choice = ({ isChosen, onChoose, children }: ChoiceProps) => (
  <button type="button" aria-pressed={isChosen} onClick={onChoose}>
    {children}
  </button>
);

createRoot(document.body).render(
  <StrictMode>
    <Gallery />
  </StrictMode>,
);
