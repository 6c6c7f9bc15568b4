import classes from "./pagination-dots.module.css";

type PaginationDotsProps = { pagesCount: number; currentPage: number };

/** One dot for each page, counted from 0. */
export const PaginationDots = ({ pagesCount, currentPage }: PaginationDotsProps) => (
  <div className={classes["pagination-dots"]}>
    {Array.from({ length: pagesCount }, (_, page) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place
      <div key={page} className={page === currentPage ? classes["point-active"] : classes.point} />
    ))}
  </div>
);
