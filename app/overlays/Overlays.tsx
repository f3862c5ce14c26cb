import {FPSMonitoring} from '@vandro/analytics/frameRate/FPSMonitoring'

/** What lies above every screen, the later above the earlier. Each decides by itself whether it shows anything. */
export default function Overlays() {
  return (
    <>
      <FPSMonitoring />
    </>
  )
}
