/** Tells whether the device has a network, and when it loses or finds one. */
export const GameWrapperNetworkEvents = {
  isOnline: () => navigator.onLine,
  on: (event: "ONLINE" | "OFFLINE", listener: () => void) =>
    window.addEventListener(event.toLowerCase(), listener),
};
