/*
 * Shows the outcome of a purchase or tariff change, held in two atoms, one for success and one for
 * failure. A window exists while its atom has a result, and closing it means setting the atom to
 * null. Closing the success window also loads the subscription anew, while closing the error
 * window changes nothing else.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useAtom} from 'jotai'
import {refetchComfortSubscription} from '~/entities/ke-profile-entity'
import {GO_TO_ORDERS_LABEL, SuccessMessage} from '~/modules/payment'
import {Button, MicroBottomSheetAsModal, Popup} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {activeScreenEvents, offerScreenEvents} from '../comfortAnalytics'
import {type ShownResult, tariffChangeErrorAtom, tariffChangeSuccessAtom} from './buyResults'

function reportClosing({success, isFirstBuyMode}: ShownResult, buttonText?: string | null) {
  // A result without `isFirstBuyMode`, such as one from `handleFreeBuy`, is reported to the active
  // screen's events.
  const events = isFirstBuyMode ? offerScreenEvents : activeScreenEvents
  events.interacted('TariffChangeResultModal', {
    widget_state: success ? 'success' : 'error',
    widget_state_extra: buttonText,
    interaction_type: 'close',
  })
}

/** Lies above the screen and its sheets, as does the error's window. */
export function TariffChangeSuccessModal() {
  const [result, setResult] = useAtom(tariffChangeSuccessAtom)
  if (!result) return null

  // Serves both the button and the sheet's own closing. Clearing the atom also closes the period
  // sheet, which waits for this change.
  const finish = () => {
    setResult(null)
    void refetchComfortSubscription()
  }

  // Only the button reports; a sheet that is swiped away goes straight to `finish`. Navigation
  // comes last, when the window's state is already cleared.
  const goToOrders = () => {
    reportClosing(result, GO_TO_ORDERS_LABEL)
    finish()
    rkeNavigation.goTo(NAVIGATION.OrdersList, {})
  }

  return (
    <MicroBottomSheetAsModal isVisible type="contentHeight" testID="comfort_success_sheet" onClosed={finish}>
      <ScrollingSheetBody
        buttons={
          <Button variant="primaryDark" onPress={goToOrders}>
            {GO_TO_ORDERS_LABEL}
          </Button>
        }
      >
        <SuccessMessage title={result.title} description={result.description} />
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}

export function TariffChangeErrorModal() {
  const [result, setResult] = useAtom(tariffChangeErrorAtom)
  if (!result) return null
  const {title, description, button} = result
  const close = () => setResult(null)

  // The server's button is optional: without it the label falls back to a fixed one and the report
  // carries no text. Dismissing the popup in another way skips both the report and the link.
  const onPress = () => {
    reportClosing(result, button?.text)
    tryOpenLink(button?.deeplink)
    close()
  }

  return (
    <Popup
      visible
      title={title}
      subtitle={description}
      buttons={
        <Button variant="secondary" onPress={onPress}>
          {button?.text || 'Хорошо'}
        </Button>
      }
      onClose={close}
    />
  )
}
