/*
 * Shows the VIP logo badge in each status that the logo's CSS module has a class for.
 */
import { Specimens } from "#gallery/specimens.tsx";
import logos from "./vip-logo.module.css";
import { VipLogoBadge } from "./vip-logo-badge.tsx";

export default function VipBadgesGallery() {
  return (
    <Specimens title="VIP status" of={logos}>
      {(status) => <VipLogoBadge status={status} />}
    </Specimens>
  );
}
