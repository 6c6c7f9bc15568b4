import { useState } from "react";
import { WithState } from "#core/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { Animation } from "./animation.tsx";

/** Each begins anew when it is over. */
export default function AnimationsGallery() {
  const [round, setRound] = useState(0);
  const playAgain = () => setRound((before) => before + 1);
  return (
    <WithState change={(state) => state}>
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
    </WithState>
  );
}
