/** The form in which bodies and events travel: JSON, and from the server with keys in snake case. */
import { createHash } from "node:crypto";
import type { IncomingMessage, ServerResponse } from "node:http";

const toSnakeCase = (key: string) => key.replace(/[A-Z]|\d(?=x[A-Z])/g, (start) => `_${start.toLowerCase()}`);

export const toWire = (body: unknown) =>
  JSON.stringify(body, (_, value) =>
    value && typeof value === "object" && !Array.isArray(value)
      ? Object.fromEntries(Object.entries(value).map(([key, inner]) => [toSnakeCase(key), inner]))
      : value,
  );

export async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return chunks.length ? JSON.parse(Buffer.concat(chunks).toString()) : {};
}

/** What the server says to a request, and when it has said so. */
export interface Decision {
  status: number;
  body?: unknown;
  time: number;
}

/** A GET whose answer the app has already, by its ETag, is answered without a body. */
export function sendAnswer(request: IncomingMessage, response: ServerResponse, decision: Decision) {
  const { status, body, time } = decision;
  const text = body === undefined ? "" : toWire(body);
  response.setHeader("Content-Type", "application/json");
  response.setHeader("X-Server-Time", time);
  if (request.method !== "GET" || status !== 200) return response.writeHead(status).end(text);

  const eTag = `"${createHash("sha1").update(text).digest("base64url")}"`;
  response.setHeader("ETag", eTag);
  if (request.headers["if-none-match"] === eTag) response.writeHead(304).end();
  else response.end(text);
}
