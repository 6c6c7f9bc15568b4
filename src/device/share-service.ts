/** Hands messages to the device's share sheet or its mail program. */
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

interface ShareService {
  share(message: string, link: string): void;
  /** Settles at once: a device without a mail program doesn't tell. */
  shareWithEmail(body: string, subject: string, to: string): Promise<void>;
}

/** Escapes what would end the field it stands in, or begin another. Mail programs show a subject's blanks as typed. */
function emailAddress(body: string, subject: string, to: string) {
  const escape = (text: string, characters: RegExp) => text.replace(characters, encodeURIComponent);
  return `mailto:${to}?subject=${escape(subject, /[%&#\r\n]/g)}&body=${escape(encodeURI(body), /[&#]/g)}`;
}

async function shareWithEmail(body: string, subject: string, to: string) {
  window.location.href = emailAddress(body, subject, to);
}

/** The device needs a moment to show its sheet, and doesn't tell when it has. A second tap meanwhile asks for no other. */
const SHEET_DELAY_MS = 1000;
let sharedAt = Number.NEGATIVE_INFINITY;

const native: ShareService = {
  share(message, link) {
    if (performance.now() - sharedAt < SHEET_DELAY_MS) return;
    sharedAt = performance.now();
    devicePlugins().sharing.share({ message, subject: "Quillora", files: [], link });
  },
  shareWithEmail,
};

const browser: ShareService = { share() {}, shareWithEmail };

const development: ShareService = {
  share: (message, link) => console.log(`[Share] message: ${message} - link: ${link}`),
  shareWithEmail: async (body, subject, to) =>
    console.log(`[Share] with email: mailto:${to}?subject=${subject}&body=${body}`),
};

export const ShareService = selectByPlatform(native, browser, development);
