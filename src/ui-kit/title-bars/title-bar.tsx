import classes from "./title-bar.module.css";
import { TitleBarBase, type TitleBarBaseProps } from "./title-bar-base.tsx";

export type TitleBarProps = Omit<TitleBarBaseProps, "backgroundColor"> & {
  /** The band's own colour. */
  lineColor?: string;
};

/** The title bar of most screens. */
export const TitleBar = ({ lineColor, children, ...bar }: TitleBarProps) => (
  <TitleBarBase {...bar} backgroundColor={lineColor}>
    <div className={classes.title}>{children}</div>
  </TitleBarBase>
);
