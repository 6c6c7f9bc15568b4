/** What a game posts as JSON; throws when it is none. A field that is null is as good as left out. */
export const parseMessage = (text: string): unknown => JSON.parse(text, (_, value) => value ?? undefined);
