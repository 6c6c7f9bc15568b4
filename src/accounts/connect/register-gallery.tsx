/*
 * Shows the looks of the registration pictures side by side: first each picture alone, then the
 * two rows in which they are combined, then the line with a code for activating by hand. The first
 * group is driven by the class names of the CSS module, so a picture class added to the stylesheet
 * appears there by itself. The rows are written out in full, and their keys only choose between
 * the two arrangements.
 */
import { t } from "#core/i18n/i18n.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import activation from "./manual-email-profile-activation.module.css";
import images from "./register-required-images.module.css";

/**
 * Leaves out the classes that lay out other elements; an empty div would make no picture of them.
 * A new class of that kind has to be named here too, or it turns up as a specimen.
 */
const { container, "slot-icons-level-star": _, "star-container": __, ...pictures } = images;

export default function RegisterGallery() {
  return (
    <>
      <Specimens title="What registering brings" of={pictures}>
        {(look) => <div className={images[look]} />}
      </Specimens>
      <Specimens title="In a row" of={{ account: true, games: true }}>
        {(row) => (
          <div className={container}>
            {row === "account" ? (
              <>
                <div className={images["new-account"]} />
                <div className={images["arrow-right"]} />
                <div className={images["shop-booth"]} />
              </>
            ) : (
              <>
                <div className={images["limit-bonus"]} />
                <div className={images.plus} />
                <div className={images["slot-icons-level-star"]}>
                  <div className={images["slot-icons"]} />
                  <div className={images["star-container"]}>
                    <LevelStar levelId={12} />
                  </div>
                </div>
              </>
            )}
          </div>
        )}
      </Specimens>
      <Specimens title="Activation by hand" of={{ code: true }}>
        {() => (
          <p className={activation.text}>
            {t("popups.loginEmail.footer.title")} <span className={activation.highlight}>7f3k-qa</span>
          </p>
        )}
      </Specimens>
    </>
  );
}
