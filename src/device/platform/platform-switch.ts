/** Which kind of runtime the app runs in, and the way to write what differs between them. */
export type PlatformKind = "native" | "browser" | "development";

/** `vite build` makes the browser version, `--mode native` that of the phones; all else is development. */
export function platformOfMode(mode: string): PlatformKind {
  if (mode === "native") return "native";
  return mode === "production" ? "browser" : "development";
}

/**
 * Picks the implementation for the running platform, once, when the caller's module is loaded.
 * A build puts the chosen argument in the place of the call, so the code of the other two isn't in its bundle.
 */
export function selectByPlatform<Implementation>(
  native: Implementation,
  browser: Implementation,
  development: Implementation,
): Implementation {
  return { native, browser, development }[platformOfMode(import.meta.env.MODE)];
}
