/** Players who know each other from outside find each other in here. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, openApp, sees, server } from "./player.ts";

/** Whoever has no friends yet is led to the invite link. */
async function openAppWithoutFriends() {
  const page = await openApp();
  const item = page.getByText(texts["popups.profile.title"], { exact: true });
  // The app has to be through with its start before the account is changed, and the reload below
  // then makes it read the emptied lists.
  await item.waitFor();
  const player = await accountOf(page);
  Object.assign(player, { friendIds: [], friendRequests: [] });
  // The bonus is waiting on the server before there is a friend. The test looks at this same bonus
  // at the end, to see that the friend has been added to it.
  server.control.grantBonus("timed", undefined, player);
  await page.reload();
  await item.click();
  await page.locator("[class*=navigation_friends]").click();
  return { page, player };
}

/** Among the friends, not in a message about them. */
const friendNamed = (page: Page, name?: string | null) =>
  page.locator("[class*=friends-grid_drawn]").filter({ hasText: name ?? "" });

it("makes two players friends by a link, who see each other's name and face and get more bonus", async () => {
  const { page: inviter, player } = await openAppWithoutFriends();
  await inviter.getByRole("button", { name: texts["overlays.friends.noFriends.findButton"] }).click();
  // The text on the screen is the link itself, so it can serve as the address at which the second
  // player starts.
  const link = await inviter.getByText(`${server.address}/invitations/`).innerText();

  // A second openApp without a stored state is another player on another device. Following the
  // link is all that this player does to become a friend.
  const friend = await openApp({}, link);
  await friendNamed(friend, player.user.name).locator("img").waitFor();
  const other = await accountOf(friend);
  const news = texts["overlays.friends.active.newFriends.oneFriend"].replace(
    "{{name}}",
    `${other.user.name}`,
  );
  // The inviter's page isn't loaded again. It must have heard of the new friend while it was open.
  await inviter.getByText(texts["overlays.friends.navigationTab.active"], { exact: true }).click();
  await sees(inviter, news);
  const newFriend = friendNamed(inviter, other.user.name);
  await newFriend.locator("img").waitFor();
  await newFriend.getByText(texts["common.new"]).waitFor();
  // toMatchObject compares the length of an array too, so exactly one active friend is expected,
  // with at least this id.
  const bonus = player.bonuses.waiting.find(({ type }) => type === "timed");
  expect(bonus).toMatchObject({ activeFriends: [{ userId: other.user.id }] });
});
