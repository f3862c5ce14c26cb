import {FPSMonitoring} from '@vandro/analytics/frameRate/FPSMonitoring'
import {KeFormModal} from '~/entities/ke-forms'
import {BalanceModal, InfoModal, SuccessPaymentModal} from '~/modules/balance'
import {OrderBusyModal} from '~/modules/zelko-standard'
import {ImageGalleryModal} from '~/shared/ui/uikit/components/ImageGallery/ImageGalleryModal'
import {InAppNotification} from '../pushes/InAppNotification'
import {AlertStateSupportDialog} from './AlertStateSupportDialog'
import {BottomMessagePresenter} from './BottomMessagePresenter'
import {StartModal} from './StartModal'

/** What lies above every screen, the later above the earlier. Each decides by itself whether it shows anything. */
export function Overlays() {
  return (
    <>
      <KeFormModal />
      <InAppNotification />
      <AlertStateSupportDialog />
      <StartModal />
      <OrderBusyModal />
      <InfoModal />
      <BalanceModal />
      <ImageGalleryModal />
      <SuccessPaymentModal />
      <BottomMessagePresenter />
      <FPSMonitoring />
    </>
  )
}
