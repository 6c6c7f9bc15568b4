/** Small pure functions on texts and records that the whole app uses. */

/** "first_goal" becomes "firstGoal". */
export const camelize = (text: string) => text.replace(/_+(.)/g, (_, letter: string) => letter.toUpperCase());

/** The same value with camel-case keys at every depth, in lists too. */
export const camelizeKeys = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(camelizeKeys);
  if (!value || typeof value !== "object") return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [camelize(key), camelizeKeys(inner)]),
  );
};
