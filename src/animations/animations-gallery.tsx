import { useEffect, useState } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { systemUpdateScreenSize } from "#core/system/system-actions.ts";
import { getDisplayProperties } from "#device/display.ts";
import { Scene } from "#gallery/specimens.tsx";
import { Animation } from "./animation.tsx";

/** Each begins anew when it is over. */
export default function AnimationsGallery() {
  const dispatch = useAppDispatch();
  const [round, setRound] = useState(0);
  useEffect(() => {
    dispatch(systemUpdateScreenSize({ properties: getDisplayProperties() }));
  }, [dispatch]);
  const playAgain = () => setRound((before) => before + 1);
  return (
    <>
      <Scene>
        <Animation key={`mission ${round}`} animation="mission-finished" onFinished={playAgain} />
      </Scene>
      <Scene>
        <Animation
          key={`piggy bank ${round}`}
          animation="piggy-bank"
          urlProps={{ vipPointsText: "+ 40 VIP points", formattedCredits: "2,000,000" }}
          onFinished={playAgain}
        />
      </Scene>
    </>
  );
}
