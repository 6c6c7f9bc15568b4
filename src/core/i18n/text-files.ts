/** The text tables. Each is a file of its own, fetched when somebody needs it. */

export type Texts = Partial<Record<string, string>>;

const files = import.meta.glob<Texts>("#assets/texts/*.json", { import: "default" });

/** By language, as in "es". A table of a locale, as in "es-MX", holds only what differs from its language. */
export const textFiles: Partial<Record<string, () => Promise<Texts>>> = Object.fromEntries(
  Object.entries(files).map(([path, fetchTable]) => [path.replace(/^.*\/|\.json$/g, ""), fetchTable]),
);
