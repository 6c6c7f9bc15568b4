import { useAppSelector } from "#core/store/hooks.ts";
import { selectBootupErrorType, selectShouldShowReloadButton } from "../bootup-state.ts";
import { FirstPage } from "./first-page.tsx";
import { RestartButton, UnexpectedError } from "./unexpected-error.tsx";

/** Shows while the app starts. A start that takes long or has failed can be begun again. */
export function Bootup() {
  const hasFailed = useAppSelector(selectBootupErrorType) === "UNEXPECTED";
  const isTakingLong = useAppSelector(selectShouldShowReloadButton);
  if (hasFailed) return <UnexpectedError />;
  return <FirstPage>{isTakingLong && <RestartButton />}</FirstPage>;
}
