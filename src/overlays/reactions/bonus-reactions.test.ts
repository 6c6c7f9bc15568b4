/*
 * Checks how the screens follow a bonus from its offer to its claim or failure, and how
 * announcements and surveys come and go. The table compares the open screens before and after one
 * action. The test below it uses reduce instead, because the level shown to the player is a field
 * of the state and not a screen. The expected popup data is spelled out in full, with fields that
 * are undefined.
 */
import { expect, it } from "vitest";
import { overlay, popup, reduce, testReactions } from "./reactions-fixture.ts";

/**
 * The payloads of BONUS_RECEIVE write the id as 7, while the screens use this constant, so the two
 * have to change together.
 */
const bonusId = 7;

// The kept types show best in pairs. The daily overlay stays after a successful claim but closes
// after an error, while the consent popup stays after an error and gets the error popup beside it.
// A repeated reactivation offer must change nothing: friend 5 stays on the screen though friend 6
// now comes first in the list. With announcements 1 and 2 open, a received list that holds only 2
// closes 1 and leaves vip-level-up alone. Of two open surveys, hiding takes just the second.
testReactions({
  "a bonus is offered": [
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "welcome" } }, [popup("welcome-bonus")]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "daily" } }, [overlay("daily-bonus", { bonusId })]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "consent" } }, [popup("consent-bonus", { bonusId })]],
    [[], "BONUS_RECEIVE", { bonus: { id: 7, type: "timed" } }, []],
    [[popup("end-slot-tour-confirmation")], "BONUS_RECEIVE", { bonus: { id: 7, type: "slot_tour" } }, []],
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "in_app_survey" }, footerType: "RATE_REMINDER" },
      [popup("survey-bonus", { bonusId, footerType: "RATE_REMINDER" })],
    ],
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [{ userId: 5 }, { userId: 6 }] } },
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
    ],
    // Another friend has asked meanwhile. A second popup would be left over when the bonus is claimed.
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 }), popup("xp")],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [{ userId: 6 }, { userId: 5 }] } },
      [popup("reactivation-bonus", { bonusId, friendId: 5 }), popup("xp")],
    ],
    // Nobody has asked the player back. The bonus can be claimed all the same.
    [
      [],
      "BONUS_RECEIVE",
      { bonus: { id: 7, type: "reactivation", pokersAsFriends: [] } },
      [popup("reactivation-bonus", { bonusId, friendId: undefined })],
    ],
  ],

  "a bonus is claimed": [
    [
      [popup("compensation-bonus", { bonusId, footerType: "RATE_REMINDER" })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "compensation", footerType: "LOGIN_REMINDER" },
      [
        popup("bonus-claim-success", {
          bonusId,
          footerType: "LOGIN_REMINDER",
          rateMeOrigin: "COMPENSATION_BONUS",
        }),
      ],
    ],
    [
      [popup("survey-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "in_app_survey" },
      [popup("bonus-claim-success", { bonusId, footerType: undefined, rateMeOrigin: undefined })],
    ],
    [
      [popup("recipe-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "recipe", shouldShowSuccessFeedback: true },
      [popup("bonus-claim-success", { bonusId, footerType: undefined, rateMeOrigin: "RECIPE_BONUS" })],
    ],
    [[popup("recipe-bonus", { bonusId })], "BONUS_CLAIM_SUCCESS", { bonusId, bonusType: "recipe" }, []],
    [
      [],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "vip" },
      [popup("bonus-claim-success-vip", { bonusId })],
    ],
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "reactivation" },
      [],
    ],
    [
      [overlay("email-connect-bonus", { bonusId }), overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "email_profile_connect" },
      [overlay("daily-bonus", { bonusId })],
    ],
    [
      [overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_SUCCESS",
      { bonusId, bonusType: "daily" },
      [overlay("daily-bonus", { bonusId })],
    ],
  ],

  "a bonus can't be claimed": [
    [
      [overlay("daily-bonus", { bonusId })],
      "BONUS_CLAIM_ERROR",
      { bonusId, bonusType: "daily" },
      [popup("bonus-claim-error", { bonusId })],
    ],
    [
      [popup("consent-bonus", { bonusId })],
      "BONUS_CLAIM_ERROR",
      { bonusId, bonusType: "consent" },
      [popup("consent-bonus", { bonusId }), popup("bonus-claim-error", { bonusId })],
    ],
    // The server had heard the claim, and only its answer was lost.
    [[popup("bonus-claim-error", { bonusId })], "BONUS_GONE", { bonusId, bonusType: "welcome" }, []],
    [[], "BONUS_CLAIM_ERROR", { bonusId, bonusType: "newcomer_lottery" }, []],
    [[], "BONUS_ALREADY_CLAIMED", { bonusId, bonusType: "newcomer_lottery", bonus: undefined }, []],
    [
      [popup("recipe-bonus", { bonusId })],
      "BONUS_ALREADY_CLAIMED",
      { bonusId, bonusType: "recipe", bonus: undefined },
      [popup("bonus-already-claimed", { bonusId, bonusType: "recipe", bonus: undefined })],
    ],
    // It would come back for ever, and no claim could end it.
    [
      [popup("reactivation-bonus", { bonusId, friendId: 5 })],
      "BONUS_ALREADY_CLAIMED",
      { bonusId, bonusType: "reactivation", bonus: undefined },
      [popup("bonus-already-claimed", { bonusId, bonusType: "reactivation", bonus: undefined })],
    ],
  ],

  "announcements and surveys": [
    [[], "ANNOUNCEMENT_POPUP_SHOW", { announcementId: 1 }, [popup("announcement", { announcementId: 1 })]],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENT_SET_READ",
      { announcementId: 1, type: "popup" },
      [],
    ],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENT_SET_READ",
      { announcementId: 1, type: "skyscraper" },
      [popup("announcement", { announcementId: 1 })],
    ],
    [
      [
        popup("announcement", { announcementId: 1 }),
        popup("announcement", { announcementId: 2 }),
        popup("vip-level-up"),
      ],
      "ANNOUNCEMENTS_RECEIVE",
      { type: "popup", announcements: [{ id: 2 }] },
      [popup("announcement", { announcementId: 2 }), popup("vip-level-up")],
    ],
    [
      [popup("announcement", { announcementId: 1 })],
      "ANNOUNCEMENTS_RECEIVE",
      { type: "skyscraper", announcements: [] },
      [popup("announcement", { announcementId: 1 })],
    ],
    [
      [
        overlay("in-app-survey", { surveyId: 1, voucherId: 1 }),
        overlay("in-app-survey", { surveyId: 2, voucherId: 2 }),
      ],
      "UI_IN_APP_SURVEY_HIDE",
      undefined,
      [overlay("in-app-survey", { surveyId: 1, voucherId: 1 })],
    ],
  ],
});

// Runs once for each action that ends a bonus, and vitest puts the action type in the title in
// place of %s. All three have to clear the level, since the player may learn in different ways
// that the bonus is over.
it.each(["BONUS_CLAIM_SUCCESS", "BONUS_ALREADY_CLAIMED", "BONUS_GONE"])(
  "shows the new level once its bonus no longer waits: %s",
  (type) => {
    // The overlay carries bonus id 7, the same id as the ending action, which is how the reaction
    // finds the overlay to close.
    const levelUp = overlay("level-up", { bonusId });
    // The helper's result can stand beside a plain action, so the list replays in order: first the
    // fake level is set to 11, then the overlay opens.
    const pending = [{ type: "UI_FAKE_LEVEL_ID_SET", payload: { fakeLevelId: 11 } }, levelUp];
    // The bonus type matters here. With "daily" the field would stay at 11, because showNewLevel
    // clears it for level_up alone.
    const end = { type, payload: { bonusId, bonusType: "level_up" } };
    // Proves that the level was set at all. Without this check the next one would pass even if the
    // first action did nothing.
    expect(reduce(...pending).get("fakeLevelId")).toBe(11);
    expect(reduce(...pending, end).get("fakeLevelId")).toBeUndefined();
    // Counts overlays and not popups, because BONUS_ALREADY_CLAIMED opens a popup of its own for
    // this bonus type.
    expect(reduce(...pending, end).get("overlays").size).toBe(0);
  },
);
