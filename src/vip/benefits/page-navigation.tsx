/*
 * Offers page numbers and arrows, but keeps no state: the parent owns the page and changes it in
 * onChangePage. Arrows and numbers share one pattern, in which the wrapper that takes touches is
 * put around the picture only if its condition holds.
 */
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./page-navigation.module.css";

type PageNavigationProps = {
  /**
   * With 3 pages, page runs from 0 to 2, while the buttons read 1 to 3.
   */
  pagesCount: number;
  /** Counted from 0, as all pages here. */
  page: number;
  /**
   * Gets the page to go to, counted from 0, and not a step. The arrows' conditions keep it between
   * 0 and pagesCount - 1.
   */
  onChangePage: (page: number) => void;
};

/** A button for each page between two arrows. What leads nowhere takes no touches. */
export function PageNavigation({ pagesCount, page, onChangePage }: PageNavigationProps) {
  // With one page or none there is nowhere to go.
  if (pagesCount < 2) return null;
  return (
    <div className={classes.navigation}>
      <Arrow type="left" isActive={page > 0} onAction={() => onChangePage(page - 1)} />
      {Array.from({ length: pagesCount }, (_, other) => (
        <ConditionalWrapper
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is nothing but its place
          key={other}
          condition={other !== page}
          wrapper={(button) => (
            <TouchClickSelectableIcon onAction={() => onChangePage(other)}>{button}</TouchClickSelectableIcon>
          )}
        >
          <div className={classes[other === page ? "page-selected" : "page"]}>{other + 1}</div>
        </ConditionalWrapper>
      ))}
      <Arrow type="right" isActive={page < pagesCount - 1} onAction={() => onChangePage(page + 1)} />
    </div>
  );
}

type ArrowProps = { type: "left" | "right"; isActive: boolean; onAction: () => void };

/**
 * The class name is put together from both props, such as "left-disabled" on the first page, so
 * the stylesheet must have all four combinations.
 */
const Arrow = ({ type, isActive, onAction }: ArrowProps) => (
  <ConditionalWrapper
    condition={isActive}
    wrapper={(arrow) => <TouchClickSelectableIcon onAction={onAction}>{arrow}</TouchClickSelectableIcon>}
  >
    <div className={classes[`${type}-${isActive ? "active" : "disabled"}`]} />
  </ConditionalWrapper>
);
