/*
 * Asks the specialist to agree to a charge of one rouble before a new payment method is bound.
 * Either button reports an event and closes the sheet through its ref, and the parent takes the
 * sheet off the screen when onClosed comes. Confirming also starts the payment, which goes on
 * without the sheet.
 */
import {useInvokeOnce, useMount} from '@vandro/hooks'
import {NBSP} from '@vandro/utils/characters'
import {useRef} from 'react'
import type {PaymentMethodRecord} from '~/entities/payment'
import {Button, MicroBottomSheetAsModal, type MicroBottomSheetRef, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {offerScreenEvents} from '../../comfortAnalytics'
import {submitNewPaymentMethod} from './renewalRequests'

const WIDGET = 'ZelkoComfortConfirmNewCardModal'
const TITLE = 'Сохранить способ оплаты?'
const TEXT = `Мы${NBSP}спишем 1₽${NBSP}с${NBSP}карты и${NBSP}затем вернём на${NBSP}баланс вашей анкеты`
const BIND = 'Привязать карту'
const LATER = 'В другой раз'

export function ConfirmNewCardModal({method, onClosed}: {method: PaymentMethodRecord; onClosed(): void}) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  useMount(() => offerScreenEvents.shown(WIDGET, {widget_state: TITLE}))

  // Each run starts a payment of its own, hence useInvokeOnce here and not on postpone, which just
  // reports and closes.
  const bind = useInvokeOnce(() => {
    offerScreenEvents.interacted(WIDGET, {widget_state: BIND, interaction_type: 'Confirm'})
    sheet.current?.close()
    // Not awaited: the sheet is closing by now, and submitNewPaymentMethod shows the outcome of
    // the saving by itself.
    void submitNewPaymentMethod(method)
  })

  function postpone() {
    offerScreenEvents.interacted(WIDGET, {widget_state: LATER, interaction_type: 'close'})
    sheet.current?.close()
  }

  return (
    <MicroBottomSheetAsModal ref={sheet} isVisible type="contentHeight" onClosed={onClosed}>
      <ScrollingSheetBody
        buttons={[
          <Button key={BIND} variant="primaryDark" onPress={() => bind()}>
            {BIND}
          </Button>,
          <Button key={LATER} variant="secondary" onPress={postpone}>
            {LATER}
          </Button>,
        ]}
      >
        <Typography font="HeadingM">{TITLE}</Typography>
        <Typography font="BodyL">{TEXT}</Typography>
      </ScrollingSheetBody>
    </MicroBottomSheetAsModal>
  )
}
