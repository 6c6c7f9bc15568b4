/*
 * Offers a button for each kind of dialog and mounts the layer that shows what the buttons ask.
 * The two sides meet only in the store behind the dialog functions.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { Button } from "../controls/button.tsx";
import { DialogLayer } from "./dialog-layer.tsx";
import { showConfirmDialog, showMessageDialog, showPromptDialog } from "./dialogs.ts";

/**
 * These are functions because a dialog opens as soon as it is called.
 */
const dialogs = {
  question: () =>
    showConfirmDialog(
      t("overlays.preferences.account.profile.removeWarning.title"),
      t("overlays.preferences.account.profile.removeWarning.description"),
      t("overlays.preferences.account.profile.removeWarning.confirm"),
    ),
  text: () =>
    showPromptDialog(
      t("overlays.preferences.limit.edit.prompt.title", { currency: "€" }),
      t("overlays.preferences.limit.edit.prompt.description"),
      "120",
      t("overlays.preferences.limit.edit.prompt.button"),
    ),
  message: () =>
    showMessageDialog(
      t("overlays.preferences.limit.tooHigh.prompt.title", { formattedLimit: "1.000 €" }),
      t("overlays.preferences.limit.tooHigh.support.prompt.description"),
    ),
};

/**
 * Cancelling rejects the promise. Nobody here waits for the answer, so the empty `catch` keeps
 * that from becoming an unhandled rejection.
 */
export default function DialogsGallery() {
  return (
    <>
      <Specimens title="Dialogs" of={dialogs}>
        {(name) => <Button onAction={() => void dialogs[name]().catch(() => {})}>{name}</Button>}
      </Specimens>
      <DialogLayer />
    </>
  );
}
