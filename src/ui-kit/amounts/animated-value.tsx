import type { ReactNode } from "react";
import { BonusValue } from "./bonus-value.tsx";

/** A value that counts up. */
export const AnimatedValue = ({ children }: { children?: ReactNode }) => <BonusValue>{children}</BonusValue>;
