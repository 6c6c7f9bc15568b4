/*
 * Draws one line of text in the plain bubble: the high-roller level, then the progress towards it.
 * The percent sign is added here, and JSX drops the line break between the two expressions.
 */
import { formatPercentage } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment, TooltipData } from "../tooltip-records.ts";

type HighrollerLevelProgressTooltipProps = {
  data: TooltipData["HIGHROLLER_LEVEL_PROGRESS"];
  labelAlignment: TooltipAlignment;
};

export const HighrollerLevelProgressTooltip = ({
  data: { highrollerLevel, percentage },
  labelAlignment,
}: HighrollerLevelProgressTooltipProps) => (
  <Label styleCSS={labelAlignment}>
    {t("common.highrollerLevel.colons", { number: highrollerLevel })}
    {formatPercentage(percentage)}%
  </Label>
);
