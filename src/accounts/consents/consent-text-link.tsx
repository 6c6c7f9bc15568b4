/*
 * Draws its children as clickable text that opens the page of a consent. A missing address is
 * passed on as it is, because showText answers it with the error popup.
 */
import type { ReactNode } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import { ConsentThunks } from "./consent-thunks.ts";

type ConsentTextLinkProps = { url: string | undefined; children: ReactNode };

export function ConsentTextLink({ url, children }: ConsentTextLinkProps) {
  const dispatch = useAppDispatch();
  return <TextClick onAction={() => dispatch(ConsentThunks.showText(url))}>{children}</TextClick>;
}
