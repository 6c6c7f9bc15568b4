import { useEffect, useState } from "react";
import { wait } from "#core/time/wait.ts";

const MAX_WAIT_MS = 3000;

/** Whether pictures of the app's own can be drawn, or have kept the player waiting for too long. */
export function useArrivedPictures(getUrls: () => readonly string[]) {
  const [haveArrived, setHaveArrived] = useState(false);
  useEffect(() => {
    let isShown = true;
    const arrival = Promise.allSettled(getUrls().map(decode));
    Promise.race([arrival, wait(MAX_WAIT_MS)]).then(() => isShown && setHaveArrived(true));
    return () => {
      isShown = false;
    };
  }, [getUrls]);
  return haveArrived;
}

function decode(url: string) {
  const image = new Image();
  image.src = url;
  return image.decode();
}
