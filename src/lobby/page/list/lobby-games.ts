import { prepared } from "#ui-kit/loading/prepared.tsx";

/** The cards come by themselves: they are many, and bring the way into the games. */
export const LobbyGames = prepared(() => import("./filtered-list.tsx"));
