/*
 * Edits a price draft in a sheet and hands it back only when it is confirmed. The typed text is
 * the source of truth: the number is read from it on each render, checked by `canConfirmPrice`,
 * and given to `onSubmitPrice` with the reason before the sheet closes. Cancelling calls `close`
 * alone, so the owner keeps its old price and reason.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useMount} from '@vandro/hooks'
import {useState} from 'react'
import {createSheetPortal, type SheetContentProps, TitledSheetBody} from '~/shared/route-sheet'
import {Button, ButtonsGroup, Input, Typography} from '~/shared/ui/uikit'
import {numberToPrice} from '../formats'
import {ZELKO_STANDART_ORDER_OFFER_PRICE_EDIT_MODAL as PRICE_MODAL} from '../portalNames'
import {canConfirmPrice, readPrice} from './workConditions'

const WIDGET = {screen_name: 'client_chat', widget_name: 'order_price'}

function PriceEditModalComponent({
  price,
  initialPrice,
  comment,
  onSubmitPrice,
  close,
}: SheetContentProps<typeof PRICE_MODAL>) {
  const [text, setText] = useState(() => numberToPrice(price))
  const [reason, setReason] = useState(comment)
  // Set by the first refused confirmation and not cleared after it, so nothing is marked invalid
  // while the first attempt is being typed, and afterwards the marks follow the typing.
  const [showsErrors, setShowsErrors] = useState(false)
  const newPrice = readPrice(text)
  const lacksReason = showsErrors && !reason

  useMount(() =>
    CommonAnalytics.Shown({
      ...WIDGET,
      widget_state_extra: JSON.stringify({order_price: price, price_change_reason: comment}),
    }),
  )

  function confirm() {
    // The comparison is with `initialPrice`, not with `price`: if 5000 was changed to 6000
    // earlier, going back to 5000 needs no reason, while 6000 still does. A refused price sends no
    // event.
    if (!canConfirmPrice(newPrice, reason, initialPrice)) return setShowsErrors(true)
    CommonAnalytics.Interacted({
      ...WIDGET,
      interaction_type: 'confirm',
      widget_state_extra: JSON.stringify({
        new_order_price: newPrice,
        old_order_price: initialPrice,
        price_change_reason: reason,
      }),
    })
    onSubmitPrice(newPrice, reason)
    close()
  }

  // Focus swaps the grouped text for plain digits and blur groups it again, rounded: "5000,4" is
  // read as 5000 and comes back as "5 000".
  return (
    <TitledSheetBody
      title="Укажите новую стоимость"
      description="Передадим её клиенту"
      buttons={
        <ButtonsGroup>
          <Button variant="secondary" onPress={close}>
            Отмена
          </Button>
          <Button variant="primaryDark" onPress={confirm}>
            Готово
          </Button>
        </ButtonsGroup>
      }
    >
      <Input
        label="Стоимость работ"
        unit="₽"
        keyboardType="numeric"
        value={text}
        invalid={showsErrors && newPrice === 0}
        onChangeText={setText}
        onFocus={() => setText(String(newPrice))}
        onBlur={() => setText(numberToPrice(newPrice))}
      />
      <Input
        multiline
        numberOfLines={3}
        placeholder="Почему стоимость изменилась?"
        value={reason}
        invalid={lacksReason}
        onChangeText={setReason}
      />
      {lacksReason && (
        <Typography font="BodyS" color="errorText">
          Укажите причину
        </Typography>
      )}
    </TitledSheetBody>
  )
}

export const PriceEditModal = createSheetPortal(PRICE_MODAL, PriceEditModalComponent, {
  type: 'contentHeight',
  testID: 'price_sheet',
})
