/** Short questions over everything else on the screen. Whoever asks waits for the answer. */
import { Emitter } from "#core/utils/emitter.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";

interface Question {
  title: string;
  message?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** Without it, the player can only agree. */
  canCancel?: boolean;
  /** Asks for a text, which begins as this one. */
  defaultText?: string;
}

export interface Dialog extends Question {
  id: number;
  confirm: (text: string) => void;
  cancel: () => void;
}

const changes = new Emitter<{ CHANGE: [] }>();
let lastId = 0;
/** In the order in which they were asked. Only the first shows. */
let dialogs: readonly Dialog[] = [];

function setDialogs(next: readonly Dialog[]) {
  dialogs = next;
  changes.emit("CHANGE");
}

export const OpenDialogs = {
  current: () => dialogs[0],
  subscribe(listener: () => void) {
    changes.on("CHANGE", listener);
    return () => changes.off("CHANGE", listener);
  },
};

async function ask(question: Question): Promise<string> {
  // Two taps ask once. Whoever was first acts on the answer.
  const isAsked = dialogs.some(({ title, canCancel }) => canCancel && title === question.title);
  if (question.canCancel && isAsked) throw new UserCancelledError();
  const id = ++lastId;
  try {
    return await new Promise((confirm, reject) => {
      const cancel = () => reject(new UserCancelledError());
      setDialogs([...dialogs, { ...question, id, confirm, cancel }]);
    });
  } finally {
    setDialogs(dialogs.filter((dialog) => dialog.id !== id));
  }
}

/** Resolves when the player confirms, and rejects with a `UserCancelledError` otherwise. */
export async function showConfirmDialog(
  title: string,
  message?: string,
  confirmLabel?: string,
  cancelLabel?: string,
) {
  await ask({ title, message, confirmLabel, cancelLabel, canCancel: true });
}

/** Resolves with the text as typed, which may be empty. Rejects as `showConfirmDialog`. */
export const showPromptDialog = (title: string, message?: string, defaultText = "", confirmLabel?: string) =>
  ask({ title, message, confirmLabel, canCancel: true, defaultText });

/** Resolves when the player has read it. */
export async function showMessageDialog(title: string, message?: string) {
  await ask({ title, message });
}
