import { formatCredits } from "#core/i18n/formats.ts";

/** What is still missing to reach a goal of a slot tour. */
export const SlotTourGoalValue = ({ value }: { value: number }) => <span>{formatCredits(value)}</span>;
