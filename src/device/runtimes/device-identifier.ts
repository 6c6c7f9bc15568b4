/** Names this browser to the game server, which keeps the guest's account under it: random, and kept for good. */
const KEY = "DEVICE_IDENTIFIER";

export function deviceIdentifier() {
  const kept = localStorage.getItem(KEY);
  if (kept) return kept;
  const made = crypto.randomUUID();
  localStorage.setItem(KEY, made);
  return made;
}
