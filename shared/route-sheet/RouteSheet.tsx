import {useCloseOwnRoute} from '@vandro/rke-navigation'
import {MicroBottomSheetAsModal} from '../ui/uikit/components/MicroBottomSheet/MicroBottomSheetAsModal'
import type {MicroBottomSheetProps} from '../ui/uikit/components/MicroBottomSheet/types'

/** The sheet of a portal's window: it slides up with its route, and takes that route away once it has closed. */
export function RouteSheet({onClosed, ...props}: MicroBottomSheetProps) {
  const closeRoute = useCloseOwnRoute()
  function leave() {
    closeRoute()
    onClosed?.()
  }
  return <MicroBottomSheetAsModal {...props} isVisible onClosed={leave} />
}
