// @vitest-environment jsdom
import { expect, test } from "vitest";
import { show } from "../page-fixture.tsx";
import { ButtonBar } from "./button-bar.tsx";

test.each([
  ["big", {}],
  ["big-loading", { loading: true, checked: true }],
  ["big-icon-checked", { buttonType: "medium", checked: true }],
  ["medium-borderless", { buttonType: "medium" }],
  ["medium-borderless-loading", { buttonType: "medium", loading: true }],
] as const)("a bar's button looks %s, given %o", (look, props) => {
  const { page } = show(<ButtonBar label="Collect" {...props} />);
  // With the underscores `big` can't pass for `big-loading`. The cases also fix that loading wins
  // over checked, and that a checked medium bar takes the big checked look.
  expect(page.querySelector("button")?.className).toContain(`_${look}_`);
});
