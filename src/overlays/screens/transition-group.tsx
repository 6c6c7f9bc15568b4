import { Children, Component, createContext, isValidElement, type ReactElement, type ReactNode } from "react";

interface Place {
  isIn: boolean;
  /** Takes the child off the screen, once it has left. */
  onLeft: () => void;
}

/** What a child learns from its group. */
export const PlaceInGroup = createContext<Place>({ isIn: true, onLeft: () => {} });

interface Drawn {
  child: ReactElement;
  isIn: boolean;
}

/** Keeps a child that was taken away on the screen, as it was, until it has left. */
export class TransitionGroup extends Component<{ children: ReactNode }, { drawn: readonly Drawn[] }> {
  override state = { drawn: [] };

  static getDerivedStateFromProps = (
    { children }: { children: ReactNode },
    { drawn }: { drawn: readonly Drawn[] },
  ) => ({
    drawn: merge(drawn, Children.toArray(children).filter(isValidElement)),
  });

  private remove(key: ReactElement["key"]) {
    this.setState(({ drawn }) => ({ drawn: drawn.filter(({ child }) => child.key !== key) }));
  }

  override render() {
    return this.state.drawn.map(({ child, isIn }: Drawn) => (
      <PlaceInGroup key={child.key} value={{ isIn, onLeft: () => this.remove(child.key) }}>
        {child}
      </PlaceInGroup>
    ));
  }
}

/** Those who leave keep their place among those who stay. */
function merge(drawn: readonly Drawn[], children: readonly ReactElement[]) {
  const next = children.map((child): Drawn => ({ child, isIn: true }));
  const indexOf = (wanted?: Drawn) => next.findIndex(({ child }) => child.key === wanted?.child.key);
  for (const [index, item] of drawn.entries()) {
    if (indexOf(item) < 0) next.splice(indexOf(drawn[index - 1]) + 1, 0, { ...item, isIn: false });
  }
  return next;
}
