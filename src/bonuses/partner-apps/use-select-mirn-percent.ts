import { useAppSelector } from "#core/store/hooks.ts";
import { factorToPercent } from "#core/utils/random-utils.ts";
import { selectPartnerAppsMirnFactor } from "./partner-apps-state.ts";

/** What each linked app adds to the daily bonus. */
export const useSelectMirnPercent = () => factorToPercent(useAppSelector(selectPartnerAppsMirnFactor));
