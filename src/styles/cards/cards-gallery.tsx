import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import benefit from "#vip/benefits/benefit-item.module.css";
import eventCard from "../event-card/event-card.module.css";
import classes from "./cards-gallery.module.css";
import defaultCard from "./default-card.module.css";
import spacer from "./game-spacer.module.css";
import teaser from "./teaser-image.module.css";

/**
 * `sizeable` takes its width from its holder, so it is shown in a holder of its own and not in the
 * spacer that the other cards share.
 */
const { sizeable, ...fixed } = defaultCard;
/**
 * Unlike the class maps, this one holds elements: the two kinds of event differ in markup, not
 * just in a class. The keys tell them apart in `Specimens`.
 */
const events = {
  "with a picture": (
    <div className={eventCard["card-image"]}>
      <img src={pictureUrl("bg-login")} alt="" />
    </div>
  ),
  "a mystery": <div className={eventCard["card-mystery"]} />,
};

export default function CardsGallery() {
  return (
    <>
      <Specimens title="Cards of the lobby" of={fixed}>
        {(look) => (
          <div className={classes.cell}>
            <div className={spacer.container}>
              <div className={fixed[look]}>
                <div className={classes.art} />
              </div>
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="As wide as its holder" of={{ sizeable }}>
        {() => (
          <div className={classes.holder}>
            <div className={sizeable}>
              <div className={classes.art} />
              <span />
            </div>
          </div>
        )}
      </Specimens>
      <Specimens title="Events" of={events}>
        {(event) => (
          <div className={eventCard.container}>
            {events[event]}
            <div className={eventCard.footer} />
          </div>
        )}
      </Specimens>
      <Specimens title="Makes one curious about a game" of={teaser}>
        {(look) => (
          <div className={teaser[look]}>
            <img src={pictureUrl("tours-bg")} alt="" />
          </div>
        )}
      </Specimens>
      <Specimens title="What a VIP gets" of={benefit}>
        {(look) => <div className={benefit[look]}>{t("common.dailyBonus")}</div>}
      </Specimens>
    </>
  );
}
