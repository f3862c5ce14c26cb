import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {
  getIsRetryError,
  getIsRetrySupport,
  setIsRetryError,
  setIsRetrySupport,
} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useCloseWhenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {MicroBottomSheetAsModal} from '~/shared/ui/uikit/components/MicroBottomSheet/MicroBottomSheetAsModal'
import {Popup} from '~/shared/ui/uikit/components/Popup/Popup'
import {SupportOffer} from './SupportOffer'

/** Offers the support chat after a failure, and thanks whoever comes back from it. */
export function AlertStateSupportDialog() {
  const dispatch = useAppDispatch()
  const isOffered = useAppSelector(getIsRetryError)
  const isThanked = useAppSelector(getIsRetrySupport)
  const closeOffer = () => dispatch(setIsRetryError(false))
  useCloseWhenCovered(isOffered, closeOffer)
  const closeThanks = () => dispatch(setIsRetrySupport(false))

  function writeToSupport() {
    closeOffer()
    rkeNavigation.goTo(NAVIGATION.SupportChat, {onGoBack: () => dispatch(setIsRetrySupport(true))})
  }

  return (
    <>
      <MicroBottomSheetAsModal type="contentHeight" isVisible={isOffered} onClosed={closeOffer}>
        <SupportOffer onWrite={writeToSupport} />
      </MicroBottomSheetAsModal>
      <Popup
        visible={isThanked}
        title={'Спасибо, что указали на\u00a0ошибку'}
        subtitle={'Найдём причину и\u00a0всё исправим.'}
        buttons={
          <Button variant="secondary" onPress={closeThanks}>
            Хорошо
          </Button>
        }
        onClose={closeThanks}
      />
    </>
  )
}
