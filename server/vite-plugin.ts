/** Runs the local game server inside the development build's own server. */
import type { Plugin } from "vite";

export const gameServer = (): Plugin => ({
  name: "quillora:game-server",
  apply: (_, { command, mode }) => command === "serve" && mode === "development",
  async configureServer(vite) {
    const module = await vite.ssrLoadModule("/server/game-server.ts");
    const game = (module as typeof import("./game-server.ts")).createGameServer();
    vite.middlewares.use((request, response, next) => {
      // The promise tells whether the game has answered. What it leaves goes on to the next
      // middleware, and a rejection reaches `next` as its error.
      game.handle(request, response).then((isAnswered) => isAnswered || next(), next);
    });
    // In middleware mode Vite has no HTTP server.
    vite.httpServer?.on("upgrade", game.handleUpgrade);
  },
});
