// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { OWN, play, refusal, teamOf } from "../../teams-fixture.ts";
import { TeamDescription } from "./team-description.tsx";

// The texts are loaded before a test runs, as the checks look on the page for what t gives.
await I18n.initialize("en-US");
const updateTeam = vi.spyOn(ApiClient, "updateTeam");

/**
 * The description stays "Hello" however often the server takes a new one, because it is a fixed
 * prop here and not read from the store.
 */
function open() {
  const screen = show(
    <Provider store={play("admin").store}>
      <TeamDescription description="Hello" isUserAdmin scrollTop={() => {}} />
    </Provider>,
  );
  const field = screen.page.querySelector("textarea") as HTMLTextAreaElement;
  const type = (text: string) =>
    act(() => {
      // The focus comes first, since a field without it fires no blur. The prototype's setter goes
      // past React's own on the element; with a plain assignment React would see no change and
      // skip onChange.
      field.focus();
      Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, "value")?.set?.call(field, text);
      field.dispatchEvent(new Event("input", { bubbles: true }));
    });
  return { ...screen, field, type, blur: () => act(async () => field.blur()) };
}

it("keeps what the server hasn't taken, says so, and tries again", async () => {
  updateTeam.mockReset().mockRejectedValueOnce(refusal(undefined));
  const { page, field, type, blur, leave } = open();
  type("Play!");
  await blur();
  expect(field.value).toBe("Play!");
  expect(page.textContent).toContain(t("popups.unexpectedError.description"));
  // Nothing is typed before the second blur: the draft kept from the failed try is what gets sent.
  updateTeam.mockResolvedValue({ team: teamOf(OWN, { description: "Play!" }) });
  act(() => field.focus());
  await blur();
  expect(page.textContent).not.toContain(t("popups.unexpectedError.description"));
  expect(updateTeam).toHaveBeenCalledTimes(2);
  leave();
});

it("saves what was typed when the screen closes over it, and nothing that hasn't changed", async () => {
  updateTeam.mockReset().mockResolvedValue({ team: teamOf(OWN) });
  const { type, blur, leave } = open();
  type("Hello");
  await blur();
  expect(updateTeam).not.toHaveBeenCalled();
  type("Hello!");
  // The field goes without a blur call, so the save has to come from the cleanup of the
  // component's effect.
  leave();
  expect(updateTeam.mock.calls).toEqual([[OWN, { description: "Hello!" }]]);
});
