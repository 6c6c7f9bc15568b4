// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "../page-fixture.tsx";
import { PopupTemplate } from "./popup-template.tsx";

// Time stands still for all tests here, so `press` has to run the waiting timers itself.
vi.useFakeTimers();
// The texts have to be there before anything is drawn, because a button below is found by its
// English word.
await I18n.initialize("en");

it("shows a game's title as typed, and runs the handler of the button that is pressed", async () => {
  const handlers = { onAction: vi.fn(), onSecondAction: vi.fn(), onActionCloseBtn: vi.fn() };
  const { page } = show(
    <PopupTemplate
      messageKey="popups.closeGameSession.description2"
      translationReplacementKeys={{ gameTitle: "<b>Ruby</b>" }}
      buttonTextKey="common.no"
      buttonSecondTextKey="common.yes"
      {...handlers}
    />,
  );
  // Had the title been read as markup, its tags would be missing from `textContent`.
  expect(page.querySelector("p")?.textContent).toContain("<b>Ruby</b>");

  const buttons = [...page.querySelectorAll("button")];
  const press = async (button?: HTMLElement) => {
    // If no button was found nothing is pressed, and the expectation after it fails.
    button?.click();
    await act(() => vi.runAllTimersAsync());
  };
  await press(buttons.find(({ textContent }) => textContent === "Yes"));
  expect(handlers.onSecondAction).toHaveBeenCalledOnce();
  // The close button is the one without any text.
  await press(buttons.find(({ textContent }) => !textContent));
  expect(handlers.onActionCloseBtn).toHaveBeenCalledOnce();
  expect(handlers.onAction).not.toHaveBeenCalled();
});

it("leaves the player nothing to press while something has to be waited for", () => {
  // There is a text for the button but no handler, and that is why no button shows; the loader
  // itself takes none away.
  const { page } = show(<PopupTemplate titleKey="popups.loading.title" buttonTextKey="common.ok" loader />);
  expect(page.querySelector("button")).toBeNull();
});
