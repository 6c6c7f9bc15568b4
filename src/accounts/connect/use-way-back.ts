import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { followWayBack } from "./way-back-thunks.ts";

/** For the screens of a registration: when the last of them has gone, the way leads back. */
export function useWayBack() {
  const dispatch = useAppDispatch();
  useEffect(() => () => void dispatch(followWayBack()), [dispatch]);
}
