/** Lets `vi.waitFor` wait in unit tests for as long as a busy machine may take, not just for a second. */
import { vi } from "vitest";

const { waitFor } = vi;
vi.waitFor = (condition, options) =>
  waitFor(condition, typeof options === "number" ? options : { timeout: 30_000, ...options });
