/** The script of a service that isn't the game server's, but has to be somewhere: it sends players messages. */
import { readFile } from "node:fs/promises";

export async function messageServiceAt(pathname: string) {
  if (pathname !== "/messages/service.js") return undefined;
  return readFile(new URL("./service.js", import.meta.url));
}
