import { useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { tabContents } from "./tab-contents.tsx";
import { TeamOverviewTabs } from "./team-overview-tabs.tsx";

/** The player's own team: who is in it, what it works on, and where it stands in the league. */
export default function TeamOverviewOverlay({ isInEnterTransition }: OverlayProps<"team-overview-tabs">) {
  const tab = useAppSelector((state) => state.get("uiTeams").get("navigationTab").member);
  const Content = tabContents[tab];
  return (
    <Background>
      <TeamOverviewTabs activeTab={tab} />
      {isInEnterTransition ? <LoaderContent /> : <Content />}
    </Background>
  );
}
