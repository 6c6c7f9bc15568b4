/*
 * Gathers the reducers of the chrome's parts into one map. Its keys name the parts of the state,
 * so selectors such as selectCurrent, which reads "highlights", depend on them.
 */
import { HighlightsSlice } from "./highlights/highlights-state.ts";
import { inboundReducer } from "./inbound/inbound-state.ts";
import { openUrlReducer } from "./inbound/open-url-state.ts";
import { InboxSlice } from "./inbox/inbox-state.ts";
import { tooltipReducer } from "./tooltips/tooltip-state.ts";
import { tutorialReducer } from "./tutorials/ui-tutorial-state.ts";

export const chromeReducers = {
  highlights: HighlightsSlice.reducer,
  inbound: inboundReducer,
  inbox: InboxSlice.reducer,
  openUrl: openUrlReducer,
  tooltip: tooltipReducer,
  uiTutorial: tutorialReducer,
};
