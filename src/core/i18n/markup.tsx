/**
 * Draws the texts that hold markup or components. Only the table's own markup counts: whatever a text is filled
 * with, such as a player's name, shows as typed.
 */
import { type ComponentType, createElement, Fragment, type ReactElement, type ReactNode } from "react";
import { fillText, getTemplate, type Phrase } from "./i18n.ts";
import type { IsAnyKey, PlaceholderName, SpanName, TextKey, TextValues } from "./text-keys.ts";

/** Draws what stands at `{{name}}words{{/name}}`. The words may be empty. */
type DrawSpan = (words: ReactNode) => ReactNode;
const showWords: DrawSpan = (words) => words;

/** A property with something for each name. It is left out where there are no names. */
export type Filled<Prop extends string, Name extends string, Value> = [Name] extends [never]
  ? { [Key in Prop]?: undefined }
  : { [Key in Prop]: Record<Name, Value> };

type MarkupProps<Key extends TextKey> = { text: Key } & (IsAnyKey<Key> extends true
  ? { values?: TextValues; spans?: Record<string, DrawSpan> }
  : Filled<"values", PlaceholderName<Key>, string | number> & Filled<"spans", SpanName<Key>, DrawSpan>);

export const Markup = <Key extends TextKey>({ text, values, spans }: MarkupProps<Key>) =>
  draw(getTemplate(text), values, spans);

const PIECE = /<(span|strong|b|div)>(.*?)<\/\1>|\{\{(\w+)\}\}(.*?)\{\{\/\3\}\}|<\/?br ?\/?>|&nbsp;/gs;

/**
 * Cuts the template into its pieces first and fills the words between them last, so no value is read as markup.
 * Plain words stay a string, by which a component can tell that it was given none.
 */
function draw(template: string, values?: TextValues, spans: Record<string, DrawSpan> = {}): ReactNode {
  const nodes: ReactNode[] = [];
  let end = 0;
  for (const match of template.matchAll(PIECE)) {
    const [piece, element, inside = "", span, words = ""] = match;
    nodes.push(fillText(template.slice(end, match.index), values));
    if (element) nodes.push(createElement(element, null, draw(inside, values, spans)));
    else if (span) nodes.push((spans[span] ?? showWords)(draw(words, values)));
    else nodes.push(piece === "&nbsp;" ? "\u00a0" : <br />);
    end = match.index + piece.length;
  }
  const rest = fillText(template.slice(end), values);
  return nodes.length ? createElement(Fragment, null, ...nodes, rest) : rest;
}

const SPAN = /\{\{(\w+)\}\}(.*?)\{\{\/\1\}\}/s;

/**
 * The text as a list, for sheets that style its words apart from its components: the words stand in `strong`, and
 * each span becomes its component, with the span's words as child.
 */
export function replaceTokensWithComponents<Props extends Record<string, object>>(
  { text, values }: Phrase,
  components: { [Name in keyof Props]: { component: ComponentType<Props[Name]>; props: Props[Name] } },
): ReactElement[] {
  const elements: ReactElement[] = [];
  const pieces = getTemplate(text).split(SPAN);
  for (let start = 0; start < pieces.length; start += 3) {
    const [plain = "", span = "", words = ""] = pieces.slice(start, start + 3);
    elements.push(<strong key={elements.length}>{draw(plain, values)}</strong>);
    const entry = components[span];
    if (entry) {
      const props = { ...entry.props, key: elements.length };
      elements.push(createElement(entry.component, props, draw(words, values)));
    }
  }
  return elements;
}
