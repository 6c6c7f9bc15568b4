/**
 * What a tab keeps while its page is loaded anew, and nobody else: it goes with the tab. A storage that is forbidden keeps
 * nothing.
 */
import type { Shape } from "#core/utils/shapes.ts";

export const TabStore = {
  get<Value>(name: string, isValue: Shape<Value>): Value | undefined {
    try {
      const value: unknown = JSON.parse(sessionStorage.getItem(name) ?? "");
      return isValue(value) ? value : undefined;
    } catch {
      return undefined;
    }
  },
  set(name: string, value: unknown) {
    try {
      sessionStorage.setItem(name, JSON.stringify(value));
    } catch {}
  },
};
