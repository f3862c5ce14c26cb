import {FPSMonitoring} from '@vandro/analytics/frameRate/FPSMonitoring'
import {ImageGalleryModal} from '~/shared/ui/uikit/components/ImageGallery/ImageGalleryModal'
import {NotReadyFormModal} from '../navigation/placeholders/NotReadyFormModal'
import {InAppNotification} from '../pushes/InAppNotification'
import {AlertStateSupportDialog} from './AlertStateSupportDialog'
import {BottomMessagePresenter} from './BottomMessagePresenter'
import {StartModal} from './StartModal'

/** What lies above every screen, the later above the earlier. Each decides by itself whether it shows anything. */
export function Overlays() {
  return (
    <>
      <NotReadyFormModal />
      <InAppNotification />
      <AlertStateSupportDialog />
      <StartModal />
      <ImageGalleryModal />
      <BottomMessagePresenter />
      <FPSMonitoring />
    </>
  )
}
