// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { show } from "../page-fixture.tsx";
import { DialogLayer } from "./dialog-layer.tsx";
import { showConfirmDialog, showMessageDialog, showPromptDialog } from "./dialogs.ts";

vi.useFakeTimers();
const { page } = show(<DialogLayer />);
/**
 * Running all timers lets the button's delayed action happen, and the promises behind it settle,
 * before `act` returns.
 */
const press = (position: "first" | "last") =>
  act(async () => {
    page.querySelector<HTMLElement>(`button:${position}-of-type`)?.click();
    await vi.runAllTimersAsync();
  });
/**
 * The answer is wrapped in an object, since awaiting a bare promise would wait for a press that
 * comes only later. A rejection becomes a plain value to compare.
 */
const ask = <Answer,>(question: () => Promise<Answer>) =>
  act(async () => ({ answer: question().catch((error: unknown) => error) }));

it("asks one question after the other, and gives each its own answer", async () => {
  const { answer: name } = await ask(() => showPromptDialog("Your name", "", "Ada"));
  // The same title is still open and can be cancelled, so this is rejected at once and never joins
  // the queue.
  const { answer: secondTap } = await ask(() => showPromptDialog("Your name", "", "Ada"));
  expect(await secondTap).toBeInstanceOf(UserCancelledError);
  const { answer: removal } = await ask(() => showConfirmDialog("Remove it?"));
  const { answer: notice } = await ask(() => showMessageDialog("Done"));
  expect(page.querySelectorAll("form")).toHaveLength(1);

  await press("last");
  expect(await name).toBe("Ada");
  expect(page.textContent).toContain("Remove it?");
  await press("first");
  expect(await removal).toBeInstanceOf(UserCancelledError);
  // A message can't be cancelled, so it has only the confirming button.
  expect(page.querySelectorAll("button")).toHaveLength(1);
  await press("last");
  expect(await notice).toBeUndefined();
  expect(page.childElementCount).toBe(0);
});
