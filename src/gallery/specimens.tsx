import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./stage.module.css";

type SpecimensProps<Sheet> = {
  title: string;
  /** Shows every look of this sheet. */
  of: Sheet;
  /** Draws one look. */
  children: (look: LookOf<Sheet> & string) => ReactNode;
};

const isLook = <Sheet,>(key: keyof Sheet & string): key is LookOf<Sheet> & string => !key.startsWith("ps-");

/** Specimens with their names. Keys that begin with `ps-` are only built upon, so they aren't shown. */
export function Specimens<Sheet extends object>({ title, of: sheet, children }: SpecimensProps<Sheet>) {
  const specimens = [];
  for (const look in sheet) {
    if (!isLook<Sheet>(look)) continue;
    specimens.push(
      <div key={look} className={classes.look}>
        {children(look)}
        <div className={classes.name}>{look}</div>
      </div>,
    );
  }
  return (
    <section>
      <h2 className={classes.title}>{title}</h2>
      <div className={classes.looks}>{specimens}</div>
    </section>
  );
}

/** A place as large as the screen, for what looks for its own place on it. */
export const Scene = ({ children }: { children: ReactNode }) => (
  <div className={classes.scene}>{children}</div>
);
