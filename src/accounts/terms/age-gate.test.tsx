// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { selectTooltip } from "#chrome/tooltips/tooltip-state.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { wait } from "#core/time/wait.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import AgeGate from "./age-gate.tsx";

it("lets adults in, and tells the others why not", async () => {
  const setConsent = vi.spyOn(ApiClient, "setConsent").mockResolvedValue(undefined);
  const store = createAppStore([]);
  const { page } = show(
    <Provider store={store}>
      <AgeGate />
    </Provider>,
  );
  // Setting the value alone tells React nothing. It hears of the choice through a change event
  // that bubbles up to its root.
  const enterAt = async (age: number) => {
    const select = page.querySelector("select") as HTMLSelectElement;
    select.value = `${age}`;
    act(() => void select.dispatchEvent(new Event("change", { bubbles: true })));
    tap("button");
    // The button sinks before it acts.
    await act(() => wait(100));
  };
  // 17 and 18 are the two sides of the limit.
  await enterAt(17);
  expect(selectTooltip(store.getState()).get("forcedData")?.type).toBe("AGE_GATE_INVALID");
  // This has to come before the second try, as the spy counts over both.
  expect(setConsent).not.toHaveBeenCalled();
  await enterAt(18);
  // The call carries `true` and no age. "Exactly once" also rules out that the first try was sent
  // late.
  expect(setConsent).toHaveBeenCalledExactlyOnceWith("age_gate", true);
});
