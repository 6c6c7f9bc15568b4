import { useRef, useSyncExternalStore } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Cover } from "#overlays/screens/covers.tsx";
import { Button } from "../controls/button.tsx";
import { spareDoubleTap } from "../controls/use-touch.ts";
import blocker from "./blocker.module.css";
import { type Dialog, OpenDialogs } from "./dialogs.ts";
import classes from "./shared-dialogs.module.css";

/** Shows the dialogs, one at a time. It has its place once on the screen, over everything else. */
export function DialogLayer() {
  const dialog = useSyncExternalStore(OpenDialogs.subscribe, OpenDialogs.current);
  return (
    dialog && (
      <>
        <Cover over="popup" />
        <div className={blocker["dialog-blocker-background"]} />
        <DialogBox key={dialog.id} {...dialog} />
      </>
    )
  );
}

function DialogBox({ title, message, defaultText, confirmLabel, cancelLabel, canCancel, ...dialog }: Dialog) {
  const input = useRef<HTMLInputElement>(null);
  const confirm = () => dialog.confirm(input.current?.value ?? "");
  return (
    <form
      className={classes.dialog}
      onSubmit={(event) => {
        event.preventDefault();
        confirm();
      }}
    >
      {title && <h1>{title}</h1>}
      {message && <p>{message}</p>}
      {defaultText !== undefined && (
        <input
          ref={input}
          defaultValue={defaultText}
          // The player is asked for a text and nothing else, so the keyboard may open at once.
          autoFocus
          autoCapitalize="off"
          autoComplete="off"
          spellCheck={false}
        />
      )}
      <div ref={spareDoubleTap} className={classes["btn-container"]}>
        {canCancel && <Button onAction={dialog.cancel}>{cancelLabel || t("common.cancel")}</Button>}
        <Button onAction={confirm}>{confirmLabel || t("common.ok")}</Button>
      </div>
    </form>
  );
}
