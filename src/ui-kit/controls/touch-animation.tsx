import { type ComponentType, useState } from "react";

export type TouchAnimation = {
  shouldShowTouchAnimation: boolean;
  /** For the `touchAnimationCallback` of the component's touch target. */
  setShouldShowTouchAnimation: (isPressed: boolean) => void;
};

/** Lets a component know while it is pressed. */
export function withTouchAnimation<Props extends object>(Component: ComponentType<Props & TouchAnimation>) {
  return function WithTouchAnimation(props: Props) {
    const [shouldShowTouchAnimation, setShouldShowTouchAnimation] = useState(false);
    return (
      <Component
        {...props}
        shouldShowTouchAnimation={shouldShowTouchAnimation}
        setShouldShowTouchAnimation={setShouldShowTouchAnimation}
      />
    );
  };
}
