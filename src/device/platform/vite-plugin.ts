/** Leaves in a build only the implementations of its own platform. */
import type { Plugin } from "vite";
import { platformOfMode } from "./platform-switch.ts";

interface Node {
  type: string;
  start: number;
  end: number;
  callee?: { name?: string };
  arguments?: Node[];
}

/** Replaces each call `selectByPlatform(native, browser, development)` by the argument of the built platform. */
export function platform(): Plugin {
  let chosen: number;
  return {
    name: "quillora:platform",
    apply: "build",
    // On a phone the app's files lie in a folder that has no address of its own.
    config: (_, { mode }) => (platformOfMode(mode) === "native" ? { base: "./" } : {}),
    configResolved({ mode }) {
      chosen = ["native", "browser", "development"].indexOf(platformOfMode(mode));
    },
    transform: {
      filter: { code: /\bselectByPlatform\(/ },
      handler(code) {
        let result = code;
        // Blanks keep every other character in its place, so that the source maps stay true.
        const blank = (start: number, end: number) => {
          result = result.slice(0, start) + code.slice(start, end).replace(/[^\n]/g, " ") + result.slice(end);
        };
        for (const call of callsOf("selectByPlatform", this.parse(code))) {
          const argument = call.arguments?.[chosen];
          if (!argument || call.arguments?.length !== 3)
            this.error("selectByPlatform takes three", call.start);
          const opening = code.indexOf("(", call.start);
          blank(call.start, opening);
          blank(opening + 1, argument.start);
          blank(argument.end, call.end - 1);
        }
        return { code: result, map: null };
      },
    },
  };
}

function callsOf(name: string, node: object): Node[] {
  const children = Object.values(node).filter((value) => typeof value === "object" && value !== null);
  const found = children.flatMap((child) => callsOf(name, child));
  const { type, callee } = node as Node;
  return type === "CallExpression" && callee?.name === name ? [node as Node, ...found] : found;
}
