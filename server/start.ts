/** `npm start`: serves the built app with its game server and says where. */
import { fileURLToPath } from "node:url";
import { parseArgs } from "node:util";
import { startGameServer } from "./listen.ts";

const DEFAULT_PORT = "4100";

const { port } = parseArgs({ options: { port: { type: "string" } } }).values;

const { address } = await startGameServer({
  port: Number(port ?? process.env.PORT ?? DEFAULT_PORT),
  files: fileURLToPath(new URL("../dist", import.meta.url)),
});
console.log(`Quillora is open at ${address}/`);
