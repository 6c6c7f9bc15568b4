/*
 * Holds the number of the open page and hands that page's levels to the table. The navigation
 * reports a chosen page back through setPage, which renders the table anew with other columns.
 * Levels and the starting page come from the store, the player's status from the parent.
 */
import { useState } from "react";
import { HelpLinks } from "#accounts/settings/help-links.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./benefits.module.css";
import { pagedVipLevelInformation, pageOfCurrentStatus } from "./level-pages.ts";
import { PageNavigation } from "./page-navigation.tsx";
import { Table } from "./table.tsx";

/** All levels compared. It opens where the player stands. */
export function Benefits({ vipStatus }: { vipStatus: VipStatusKey }) {
  const dispatch = useAppDispatch();
  const pages = useAppSelector(pagedVipLevelInformation);
  const firstPage = useAppSelector(pageOfCurrentStatus);
  // A status without a level gives -1, which becomes the first page. useState takes this value
  // only at the first render, so a later change of status doesn't turn the page. Without levels
  // there are no pages, and the table below gets an empty list.
  const [page, setPage] = useState(Math.max(0, firstPage));
  return (
    <div className={classes.benefits}>
      <Table levels={pages[page] ?? []} vipStatus={vipStatus} />
      <div className={classes.footer}>
        <div className={classes.help}>
          <TouchClick styleCSS="round-smaller-help" onAction={() => dispatch(HelpLinks.openFAQ())} />
          <p>
            <Markup text="vip.benefits.faq" />
          </p>
        </div>
        <PageNavigation pagesCount={pages.length} page={page} onChangePage={setPage} />
      </div>
    </div>
  );
}
