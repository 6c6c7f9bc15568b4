/*
 * Plays two animations for the gallery, over and over.
 */
import { type ComponentProps, useState } from "react";
import { WithState } from "#app/store/store-fixture.tsx";
import { Scene } from "#gallery/specimens.tsx";
import { Animation } from "./animation.tsx";

/** Begins anew when it is over. */
function Repeated(props: ComponentProps<typeof Animation>) {
  // As the key, a new number makes React mount a fresh frame, which loads its page again. No
  // `onAborted` is given, so an aborted animation comes here too and is repeated.
  const [round, setRound] = useState(0);
  return (
    <Scene>
      <Animation key={round} {...props} onFinished={() => setRound(round + 1)} />
    </Scene>
  );
}

export default function AnimationsGallery() {
  return (
    <WithState change={(state) => state}>
      <Repeated animation="mission-finished" />
      <Repeated
        animation="piggy-bank"
        urlProps={{ vipPointsText: "+ 40 VIP points", formattedCredits: "2,000,000" }}
      />
    </WithState>
  );
}
