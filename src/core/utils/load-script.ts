/** Browsers wait for minutes, and the player with them. */
const TIME_OUT_MS = 30_000;

/** Fetches the script of a service from outside, and runs it on the page. */
export const loadScript = (src: string) =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement("script");
    const fail = () => {
      script.remove();
      reject(new Error(`The script of a service can't be loaded: ${src}`));
    };
    const timeOut = setTimeout(fail, TIME_OUT_MS);
    script.onload = () => {
      clearTimeout(timeOut);
      resolve();
    };
    script.onerror = fail;
    script.src = src;
    document.head.append(script);
  });
