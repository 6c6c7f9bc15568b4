/** Coins that spring up from below and fall back. */
import { element } from "./elements.ts";
import { animate } from "./time.ts";

/**
 * Lets a number of coins fly over the slot, each on a random path and starting 30 ms after the one
 * before. They share one layer, which is removed once the last flight has finished.
 */
const between = (low: number, high: number) => low + Math.random() * (high - low);

export function rainCoins(count: number) {
  const shower = element("div", "shower");
  document.querySelector(".slot")?.append(shower);
  const flights = Array.from({ length: count }, (_, place) => {
    const coin = element("i", "coin");
    shower.append(coin);
    // Start and end are in vw, the top in vh. The peak lies halfway: from 40 to 80 it is at 60vw.
    const [start, end, top] = [between(30, 70), between(-5, 105), between(0, 60)];
    const turn = `rotateY(${between(360, 1440)}deg) rotate(${between(-90, 90)}deg)`;
    return animate(
      coin,
      [
        { transform: `translate(${start}vw, 110vh)`, easing: "cubic-bezier(0.2, 0.6, 0.5, 1)" },
        {
          transform: `translate(${(start + end) / 2}vw, ${top}vh) ${turn}`,
          easing: "cubic-bezier(0.5, 0, 0.8, 0.4)",
        },
        { transform: `translate(${end}vw, 110vh) ${turn} ${turn}` },
      ],
      { duration: between(1100, 1700), delay: 30 * place, fill: "both" },
    ).finished;
  });
  Promise.all(flights).then(() => shower.remove());
}
