/*
 * Shows the small marks, badges and pieces of text in their looks. Where a stylesheet itself is
 * given as `of`, its class names are the variants, so a class added there appears here without
 * further work. Marks that have no looks to go through are collected in two objects, `marks` and
 * `texts`, whose keys name the specimens and whose values are the finished elements.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { Specimens } from "#gallery/specimens.tsx";
import badgeStar from "./badge-star.module.css";
import { BadgeStar } from "./badge-star.tsx";
import classes from "./badges-gallery.module.css";
import iconCircle from "./icon-circle.module.css";
import { IconCircle } from "./icon-circle.tsx";
import { IconCircleChecked } from "./icon-circle-checked.tsx";
import iconSolid from "./icon-solid.module.css";
import { IconSolid } from "./icon-solid.tsx";
import inGameBadge from "./in-game-badge.module.css";
import infinitySign from "./infinity-sign.module.css";
import { InfinitySign } from "./infinity-sign.tsx";
import { LegendaryBadge } from "./legendary-badge.tsx";
import { NewBadge } from "./new-badge.tsx";
import { NotificationCounter } from "./notification-counter.tsx";
import { Nowrap } from "./nowrap.tsx";
import piggyBank from "./piggy-bank-icon.module.css";
import { PiggyBankIcon } from "./piggy-bank-icon.tsx";
import responsible from "./responsible-entertainment.module.css";
import sharedBadges from "./shared-badges.module.css";
import successBadge from "./success-badge.module.css";
import { SuccessBadge } from "./success-badge.tsx";
import { SupportId } from "./support-id.tsx";
import { TextIconChecked } from "./text-icon-checked.tsx";
import vip from "./vip.module.css";

export default function BadgesGallery() {
  // Each key is both the name of the specimen and the way to its element, so a new entry needs no
  // other change. Some marks are drawn by bare class names instead of a component, such as "at
  // risk" and the full piggy bank; renaming those classes affects this page too. The div with
  // classes.corner gives a mark a place of its own to sit in. The piggy bank that gets more
  // repeats its animation endlessly, as it could otherwise be over before one looks.
  const marks = {
    new: (
      <div className={classes.corner}>
        <NewBadge />
      </div>
    ),
    "at risk": (
      <div className={classes.corner}>
        <span className={vip["notification-warning"]} />
      </div>
    ),
    "0, 1, 27 and 150 things are new": (
      <div className={classes.counted}>
        {[0, 1, 27, 150].map((count) => (
          <div key={count} className={classes.corner}>
            <NotificationCounter count={count} />
          </div>
        ))}
      </div>
    ),
    legendary: <LegendaryBadge />,
    "video watched": <IconCircleChecked />,
    "piggy bank": <PiggyBankIcon />,
    "full piggy bank": <div className={piggyBank["piggy-bank-full"]} />,
    "piggy bank that gets more": (
      <div className={piggyBank.piggy}>
        <div className={piggyBank["piggy-bank-default"]} />
        <div className={piggyBank["animation-container"]}>
          <div className={piggyBank["animation-show"]} style={{ animationIterationCount: "infinite" }} />
        </div>
      </div>
    ),
    "reminder set": (
      <div className={classes.bar}>
        <TextIconChecked>{t("dailyBonus.reminderActivated")}</TextIconChecked>
      </div>
    ),
  };
  // These are shown in a narrow box, where line breaks matter: the Nowrap pieces are to stay whole
  // while the text around them wraps. The support id is handed to Markup as a function under the
  // name supportId, so the element can stand within the translated text.
  const texts = {
    "support id": (
      <Markup
        text="termsAndConditions.tooltip.description"
        spans={{ supportId: () => <SupportId id="Q7F2-88KD-10" shouldUseBrackets /> }}
      />
    ),
    "amounts that stay whole": (
      <>
        500 VIP points <Nowrap content="+ 12 tickets" /> <Nowrap content="+ 1,250,000" />
      </>
    ),
    "responsible gaming": (
      <p className={responsible["responsible-text"]}>
        {t("overlays.preferences.responsibleGaming.description")}
      </p>
    ),
  };
  // Some looks need more than their name. Among the console badges "mystery" has its own words,
  // and the others share the tutorial text. Solid icons whose look ends in "-dark" get
  // classes.bright around them, and the rest get no class. The discount text is passed as a
  // finished Markup element, with 150 filled in for percent, because BadgeStar shows what it is
  // given and translates nothing.
  return (
    <>
      <Specimens title="Discounts" of={badgeStar}>
        {(look) => (
          <div className={classes.star}>
            <BadgeStar
              styleCSS={look}
              badgeTextKey={<Markup text="popups.specialdeal.percentage" values={{ percent: 150 }} />}
            />
          </div>
        )}
      </Specimens>
      <Specimens title="Marks on games" of={sharedBadges}>
        {(look) => <div className={sharedBadges[look]} />}
      </Specimens>
      <Specimens title="Badges of a game's console" of={inGameBadge}>
        {(look) => (
          <div className={inGameBadge[look]}>
            {t(look === "mystery" ? "common.mysteryBonus" : "game.tutorial.badge")}
          </div>
        )}
      </Specimens>
      <Specimens title="Done" of={successBadge}>
        {(look) => <SuccessBadge styleCSS={look} />}
      </Specimens>
      <Specimens title="Other marks" of={marks}>
        {(mark) => marks[mark]}
      </Specimens>
      <Specimens title="Where a profile comes from" of={iconCircle}>
        {(look) => (
          <span>
            <IconCircle styleCSS={look} /> name@example.com
          </span>
        )}
      </Specimens>
      <Specimens title="Icons in a line of text" of={iconSolid}>
        {(look) => (
          <span className={look.endsWith("-dark") ? classes.bright : undefined}>
            1,250 <IconSolid styleCSS={look} /> times
          </span>
        )}
      </Specimens>
      <Specimens title="Without end" of={infinitySign}>
        {(look) => <InfinitySign styleCSS={look} />}
      </Specimens>
      <Specimens title="Pieces of text" of={texts}>
        {(text) => <div className={classes.narrow}>{texts[text]}</div>}
      </Specimens>
    </>
  );
}
