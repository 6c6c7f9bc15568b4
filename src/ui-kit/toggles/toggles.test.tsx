// @vitest-environment jsdom
import { act } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { show, tap } from "../page-fixture.tsx";
import { RadioClick } from "./radio-click.tsx";
import { ToggleClick } from "./toggle-click.tsx";

// The queries search the whole document, and would otherwise find what an earlier test rendered.
beforeEach(() => document.body.replaceChildren());

const find = (selector: string) => document.querySelector<HTMLElement>(selector);

it("leaves a toggle's state to the caller", () => {
  // The empty body keeps the test silent, while the spy still records the sound's name.
  const play = vi.spyOn(SoundPlayer, "playAppSound").mockImplementation(() => {});
  const onChange = vi.fn();
  show(<ToggleClick id="heart" styleCSS="favourite-badge" checked onChange={onChange} sound="favour" />);
  tap("label");
  // A browser's click that comes after the tap. Both together must make just one change and one
  // sound.
  act(() => {
    find("label")?.dispatchEvent(new MouseEvent("click", { bubbles: true, cancelable: true, detail: 1 }));
  });
  expect(onChange).toHaveBeenCalledOnce();
  expect(play).toHaveBeenCalledExactlyOnceWith("favour");
  // The mock doesn't change the prop, so the box has to stay ticked.
  expect(find("input")?.matches(":checked")).toBe(true);
});

it("tells by its id which entry was chosen", () => {
  const choose = vi.fn();
  show(
    ["anna", "ben"].map((id) => (
      <RadioClick key={id} id={id} checked={id === "anna"} onChange={(event) => choose(event.target.id)}>
        <b id={`name of ${id}`} />
      </RadioClick>
    )),
  );
  // The clicks land on an element inside the label, not on the input. The first entry is already
  // chosen, so clicking it changes nothing and only "ben" is reported.
  act(() => find("[id='name of anna']")?.click());
  act(() => find("[id='name of ben']")?.click());
  expect(choose.mock.calls).toEqual([["ben"]]);
});
