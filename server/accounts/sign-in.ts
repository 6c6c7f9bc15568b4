/**
 * Stands where the sign-in services will be: a page that asks who the player is there, and lets them in, turns back or
 * fails as the player wishes. It tells the window that has opened it.
 */
import { pageAround } from "../documents.ts";

const services = { google: "Google", facebook: "Facebook", apple: "Apple" };
export type SignInService = keyof typeof services;

const tokenOf = (service: string, name: string) => `${service} ${name}`;

/** Whose token it is; nothing for one that the service hasn't given. */
export function whoseToken(service: SignInService, token: unknown) {
  const start = tokenOf(service, "");
  return typeof token === "string" && token.startsWith(start) ? token.slice(start.length) : undefined;
}

const form = (service: SignInService) => `<form>
    <p><label>Who are you? <input name="player" value="ada" required autofocus /></label></p>
    <button>Sign in</button> <button type="button" value="cancelled">Cancel</button>
    <button type="button" value="failed">Fail</button>
  </form>
  <script>
    const end = (answer) => {
      opener.postMessage(answer, location.origin);
      setTimeout(close, 100);
    };
    document.querySelector("form").onsubmit = (event) => {
      event.preventDefault();
      const userId = event.target.player.value;
      end({ userId, token: ${JSON.stringify(tokenOf(service, ""))} + userId });
    };
    for (const button of document.querySelectorAll("[value][type=button]")) {
      button.onclick = () => end({ error: button.value });
    }
  </script>`;

/** The page at a path such as "/sign-in/google"; nothing for any other. */
export function signInPageAt(pathname: string) {
  const service = /^\/sign-in\/(\w+)\.html$/.exec(pathname)?.[1];
  if (!service || !Object.hasOwn(services, service)) return undefined;
  const name = service as SignInService;
  return pageAround(`Sign in with ${services[name]}`, form(name));
}
