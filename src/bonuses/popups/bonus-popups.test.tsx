// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Popups } from "#popups/popups.tsx";
import { show } from "#ui-kit/page-fixture.tsx";
import { withProfiles } from "#ui-kit/player-fixture.ts";
import { bonusAlreadyClaimed, bonusReceive, bonusRecipeReceive } from "../bonus-actions.ts";
import { type BonusRecord, noticeOf } from "../bonus-records.ts";

// Nobody here has time to wait for the next attempt.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

// Texts have to be there before anything is drawn, because the tests find buttons by their English
// labels.
await I18n.initialize("en-US");
vi.useFakeTimers();
vi.spyOn(SoundPlayer, "playAppSound").mockReturnValue();
// Hands back the address as it is, so a picture doesn't have to wait for a cache. Vitest lifts
// this call above the imports.
vi.mock("#device/images/use-cached-url.ts", () => ({ useCachedUrl: (url?: string) => url }));

/**
 * The name holds markup and a token of the translations on purpose. Both have to come out as plain
 * text when a popup names this friend.
 */
const friend = { userId: 5, name: "<b>Jo</b> {{credits}}", levelId: 1 };
const { store } = createFreeStore(withProfiles([friend]));
store.dispatch(forcedPageSet({ forcedPage: "LOBBY" }));
/**
 * One store and one page serve all tests here. Each test therefore has to close its popups and let
 * them settle, or the next one would start with them.
 */
const { page } = show(
  <Provider store={store}>
    <Popups />
  </Provider>,
);

/**
 * Imports under way don't follow the fake clock, so they are awaited first. Moving the time inside
 * act lets React finish the updates that the timers cause.
 */
const pass = (milliseconds: number) =>
  act(async () => {
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(milliseconds);
  });
/**
 * The void keeps the result of dispatch from act, which would take a returned promise for
 * asynchronous work that has to be awaited.
 */
const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
/** So long a popup comes and goes. */
const settle = () => pass(800);
const popups = () => popupTypesAsList(store.getState()).toArray();
/**
 * Compares the whole text, not a part of it. With an empty label it finds the first button without
 * any text.
 */
const find = (label: string) =>
  [...page.querySelectorAll<HTMLElement>("button, [role=button]")].find(
    ({ textContent }) => textContent === label,
  );
/**
 * A missing button is passed over without an error here, so it shows only in the expectation that
 * follows.
 */
const press = async (label: string) => {
  act(() => find(label)?.click());
  await pass(100);
};
/** The one button that says nothing. */
const CLOSE = "";

const refuse = () => vi.spyOn(ApiClient, "claimBonus").mockRejectedValue(new ApiError("", 503));
const pay = () => vi.spyOn(ApiClient, "claimBonus").mockResolvedValue({ user: { credits: 700 } });

/**
 * Shared by recipes and bonuses and never set back, so no id comes twice in the common store. For
 * a story the recipe takes one number and its bonus the next, say 4 and 5.
 */
let lastId = 0;
/**
 * The given fields come last and may replace the defaults, even the id.
 */
const receive = (fields: object) => {
  lastId += 1;
  const bonus = { id: lastId, claimState: "CLAIMABLE", credits: 100, ...fields } as BonusRecord;
  dispatch(bonusReceive({ bonus }));
  return bonus;
};

const PICTURES = ["1.png", "2.png"];
/**
 * The recipe has to be in the store before the popup that reads its story opens. The overlay with
 * id 0 says "Next" and the one with id 1 says "Collect", so the claim waits on the last picture.
 */
const openStory = () => {
  const bonusRecipeId = ++lastId;
  const overlays = PICTURES.map((imageUrl, id) => ({ id, buttonText: id ? "Collect" : "Next", imageUrl }));
  const story = { id: bonusRecipeId, overlays };
  dispatch(bonusRecipeReceive({ bonusRecipe: { id: bonusRecipeId, state: "active", story } }));
  const bonus = receive({ type: "recipe", bonusRecipeId });
  dispatch(UiActions.showPopup("bonus-recipe-story", { bonusId: bonus.id }));
  return bonus;
};
const isRecipeArchived = (bonus: BonusRecord) =>
  bonus.type === "recipe" &&
  store.getState().get("bonusRecipes").entities.get(bonus.bonusRecipeId)?.state === "archived";

// Consent and reactivation have to open by the received bonus alone, while the other two are shown
// by hand.
it.each([
  { name: "consent", offer: () => receive({ type: "consent" }) },
  { name: "reactivation", offer: () => receive({ type: "reactivation", pokersAsFriends: [] }) },
  {
    name: "arcade room",
    offer() {
      const { id: bonusId } = receive({ type: "arcade_room", arcadePoints: 1, rank: 1, submissionCount: 1 });
      dispatch(UiActions.showPopup("arcade-room-bonus", { bonusId }));
    },
  },
  {
    name: "story",
    async offer() {
      openStory();
      await settle();
      // The button to collect is on the second picture, so the story is first turned to its end.
      await press("Next");
    },
  },
])("lets the player leave the popup of a $name bonus only once its claim has failed", async ({ offer }) => {
  await offer();
  await settle();
  expect(find(CLOSE)).toBeUndefined();
  refuse();
  await press("Collect");
  // The bonus popup stays beneath and the error comes on top. "OK" closes the error, and only then
  // is the close button of the bonus popup pressed.
  expect(popups()).toHaveLength(2);
  await press("OK");
  await press(CLOSE);
  expect(popups()).toEqual([]);
  await settle();
});

it("tells a story when all of its pictures have come, and ends it when its bonus is paid", async () => {
  const bonus = openStory();
  await settle();
  // The search by closest begins at the image itself, so a class on it counts as well as one on a
  // parent.
  const isShown = (image: Element) => !image.closest("[class*=hide]");
  const images = [...page.querySelectorAll("img")];
  const load = (image?: Element) => act(() => image?.dispatchEvent(new Event("load")));
  load(images[0]);
  // The same picture reports twice. If loads were merely counted, this would make two and start
  // the story without the second picture.
  load(images[0]);
  expect(images.map(isShown)).toEqual([false, false]);
  load(images[1]);
  expect(images.map(isShown)).toEqual([true, false]);
  await press("Next");
  expect(images.map(isShown)).toEqual([false, true]);

  const claim = pay();
  await press("Collect");
  expect(claim).toHaveBeenCalledWith(bonus.id);
  // The story stays for a while after the payment: it is still there 1100 ms after the press,
  // counting the 100 ms within press, and gone 1000 ms later.
  await pass(1000);
  expect(popups()).toEqual(["bonus-recipe-story"]);
  await pass(1000);
  expect(popups()).toEqual([]);
  expect(isRecipeArchived(bonus)).toBe(true);
  await settle();
});

it("doesn't come back to the story of a bonus that was claimed elsewhere", async () => {
  const bonus = openStory();
  await settle();
  dispatch(bonusAlreadyClaimed({ ...noticeOf(bonus), bonus }));
  await settle();
  // The whole list is compared, so the notice has to take the place of the story and not just
  // cover it. Otherwise "OK" would lead back to it.
  expect(popups()).toEqual(["recipe-bonus-already-claimed"]);
  expect(isRecipeArchived(bonus)).toBe(true);
  await press("OK");
  expect(popups()).toEqual([]);
  await settle();
});

it.each([
  [1, "<b>Jo</b> {{credits}} has missed you! Here are 100 for your return."],
  [2, "<b>Jo</b> {{credits}} and one more friend have missed you! Here are 100 for your return."],
  [5, "<b>Jo</b> {{credits}} and 4 more friends have missed you! Here are 100 for your return."],
])("names the first of %i friends as typed", async (count, text) => {
  // The ids start at 5, the one friend with a known profile, so the first can be named. The others
  // are only counted: five friends make one name and "4 more friends".
  receive({
    type: "reactivation",
    pokersAsFriends: Array.from({ length: count }, (_, id) => ({ userId: 5 + id })),
  });
  await settle();
  expect(page.querySelector("p")?.textContent).toBe(text);
  // A paid claim closes the popup, which leaves the page empty for the next case.
  pay();
  await press("Collect");
  await settle();
});

// A painted title leaves no h1, so undefined stands for it. The first title contains "bonus", the
// second is missing, and only the third is written out.
it.each([
  ["Your spring bonus", undefined],
  [null, undefined],
  ["A present for you!", "A present for you!"],
])("paints the title %j when it only says that there is a bonus", async (title, written) => {
  const recipeId = ++lastId;
  dispatch(bonusRecipeReceive({ bonusRecipe: { id: recipeId, state: "active", title } }));
  const { id: bonusId } = receive({ type: "recipe", bonusRecipeId: recipeId });
  dispatch(UiActions.showPopup("recipe-bonus", { bonusId }));
  await settle();
  expect(page.querySelector("h1")?.textContent).toBe(written);
  // Hidden by action and not by claiming, as the test is only about the title.
  dispatch(UiActions.hidePopup("recipe-bonus", { bonusId }));
  await settle();
});
