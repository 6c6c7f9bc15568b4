// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { I18n } from "#core/i18n/i18n.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import type { EmailConnectRecord, EmailProfileConnectStatus } from "../profiles-records.ts";
import Connect from "./connect.tsx";

// Awaited at the top of the module, so the English texts that the cases compare with are loaded
// before a test renders.
await I18n.initialize("en");

/**
 * Puts the overlay on the list first, so that its closing can be seen there later, and then lays
 * the given fields over the e-mail record. Fields that aren't given keep their initial values.
 */
function open(record: Partial<EmailConnectRecord>) {
  const { store, changeState } = createFreeStore((state) => state);
  store.dispatch(UiActions.showOverlay("email-connect"));
  changeState((state) =>
    state.update("profiles", (profiles) => ({
      ...profiles,
      emailConnect: { ...profiles.emailConnect, ...record },
    })),
  );
  const { page } = show(
    <Provider store={store}>
      <Connect overlayType="email-connect" isInEnterTransition={false} />
    </Provider>,
  );
  return { store, page };
}

/**
 * These numbers come back in the expected words "up to 3 times within 24 hours". The other cases
 * get them as well, but their status doesn't read them.
 */
const tooManyConnectsProps = { timeFrameOfLimitInHours: 24, userConnectsLimit: 3 };

it.each<[EmailProfileConnectStatus, words: string, way: string]>([
  ["ERROR", "We couldn’t confirm your email address.", "Try again"],
  ["TOO_MANY_CONNECTS", "up to 3 times within 24 hours", "Cancel"],
  ["INVALID_DEVICE", "the app or browser you registered with", "OK"],
  ["ACTIVATION_LINK_INVALID", "link or code isn’t valid", "OK"],
])("says of %s: %s, and leads on by %s", async (status, words, way) => {
  const { page, store } = open({ status, tooManyConnectsProps });
  expect(page.textContent).toContain(words);
  // The last button in the document is the one under the message.
  const button = [...page.querySelectorAll("button")].at(-1);
  expect(button?.textContent).toBe(way);
  // The retry starts another connection attempt instead of closing the overlay, so this case ends
  // with the label.
  if (status === "ERROR") return;
  act(() => button?.click());
  // Polled, because the overlay need not be gone right after the click.
  await vi.waitFor(() => expect(overlayTypesAsList(store.getState()).size).toBe(0));
});
