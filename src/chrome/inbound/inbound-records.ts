/** What a link, a push message or a message in the inbox asks the app to do. */
export interface InboundTask {
  target: string;
  value?: string;
  params: Record<string, unknown> | null;
}
