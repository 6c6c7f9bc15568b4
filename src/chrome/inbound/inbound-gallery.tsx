/*
 * Shows the push-login popup in the gallery with one, four and no accounts. The keys of `popups`
 * are the names of the specimens, and the render function looks the chosen name up in the same
 * record.
 */
import type { ReactNode } from "react";
import { Specimens } from "#gallery/specimens.tsx";
import type { PopupProps } from "#popups/popup-routes.ts";
import PushLoginPopup from "./push-login/push-login-popup.tsx";

const accounts = ["Ada", "Bartholomew the Magnificent", "Cleo", "Dragon77"].map((name) => ({
  name,
  userDeviceSecret: name,
}));

/**
 * The count picks accounts from the front of the list: 0 gives an empty list, 4 the whole of it.
 */
const popup = (accountsCount: number): PopupProps<"push-login"> => ({
  popupType: "push-login",
  isInEnterTransition: false,
  loginData: accounts.slice(0, accountsCount),
  inboundTarget: "overlay",
});

const popups: Record<string, () => ReactNode> = {
  "one account": () => <PushLoginPopup {...popup(1)} />,
  "several accounts": () => <PushLoginPopup {...popup(4)} />,
  "none on this device": () => <PushLoginPopup {...popup(0)} />,
};

export default function InboundGallery() {
  return (
    <Specimens title="A message for another account" of={popups}>
      {(name) => popups[name]?.()}
    </Specimens>
  );
}
