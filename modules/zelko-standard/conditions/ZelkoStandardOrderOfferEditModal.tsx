/*
 * Loads the work conditions of one order and lets them be edited in a sheet. The outer component
 * waits for the answer and only then mounts `ConditionsForm`, whose `useModalData` holds the
 * edited values. The date, time and price sheets are rendered inside the form but opened by portal
 * name; each hands its result back through a callback that changes those values. The conditions
 * are sent only when the form's button is pressed, and a successful save closes the sheet.
 */
import {NEVER_CACHED} from '@vandro/ke-common/loading/queryCache'
import {openPortal} from '@vandro/rke-navigation'
import {useEffect, useEffectEvent} from 'react'
import {View} from 'react-native'
import {createSheetPortal, type SheetContentProps, TitledSheetBody} from '~/shared/route-sheet'
import {Button, createStyleSheet, Input, Loader, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Calendar, Icon24ChevronRight, Icon24Clock} from '~/shared/ui/uikit/icons'
import {fromDateToDDMM, numberToPrice} from '../formats'
import {
  ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL,
  ZELKO_STANDART_ORDER_OFFER_PRICE_EDIT_MODAL,
  ZELKO_STANDART_ORDER_OFFER_SELECT_DATE_MODAL,
  ZELKO_STANDART_ORDER_OFFER_SELECT_TIME_MODAL,
} from '../portalNames'
import {useZelkoStandardOrderWidgetQuery} from './conditions.generated'
import {DurationStepper} from './DurationStepper'
import {PriceEditModal} from './PriceEditModal'
import {SelectDateModal, SelectTimeModal} from './startPickers'
import {type EditWidget, useModalData} from './useModalData'
import {longer, shorter} from './workConditions'

function ZelkoStandardOrderOfferEditModalComponent({
  orderId,
  onCloseModal,
  close,
}: SheetContentProps<typeof ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL>) {
  const styles = useStyleSheet(styleSheet)
  const id = String(orderId)
  const {data, isFetchedAfterMount} = useZelkoStandardOrderWidgetQuery({id, isEditMode: true}, NEVER_CACHED)

  // Also when a pushed screen takes the sheet away: an owner that isn't told could not open it again.
  const tellOwner = useEffectEvent(() => onCloseModal?.())
  // The empty list makes the cleanup run at unmount and not after a re-render. The effect event
  // still lets it call the latest `onCloseModal`.
  useEffect(() => () => tellOwner(), [])

  // The form copies the widget into state on its first render, so it must not mount on an older
  // cached answer. A failed request ends the wait too; with no data the form starts from today,
  // 10:00, no hours and no price, which `canSend` rejects until they are filled in.
  if (!isFetchedAfterMount)
    return (
      <View style={styles.waiting}>
        <Loader size={32} color="g500" />
      </View>
    )
  return (
    <ConditionsForm
      orderId={id}
      widget={data?.orders?.[0]?.zelkoStandard?.workConditionsWidget}
      close={close}
    />
  )
}

/**
 * Apart from the loader because its hooks must first run when the widget is there: state set up
 * from a missing widget would keep the defaults after the answer came.
 */
function ConditionsForm({
  orderId,
  widget,
  close,
}: {
  orderId: string
  widget?: EditWidget | null
  close(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {description, date, time, duration, price, change, ...form} = useModalData(orderId, widget, close)

  // The event is sent before the sheet opens, so it carries the conditions as they were before the
  // price is edited.
  function openPriceSheet() {
    form.reportPriceChange()
    openPortal(ZELKO_STANDART_ORDER_OFFER_PRICE_EDIT_MODAL)
  }

  return (
    <TitledSheetBody
      title={form.title}
      description={description}
      buttons={
        <Button
          variant="primaryDark"
          disabled={!form.isSubmitAvailable}
          loading={form.isMutateLoading}
          onPress={() => form.onSubmitForm()}
        >
          Готово
        </Button>
      }
    >
      <View style={styles.row}>
        <Input
          fake
          style={styles.half}
          label={form.dateLabel}
          value={fromDateToDDMM(date)}
          trailing={<Icon24Calendar />}
          onPress={() => openPortal(ZELKO_STANDART_ORDER_OFFER_SELECT_DATE_MODAL)}
        />
        <Input
          fake
          style={styles.half}
          label={form.timeLabel}
          value={time}
          trailing={<Icon24Clock />}
          onPress={() => openPortal(ZELKO_STANDART_ORDER_OFFER_SELECT_TIME_MODAL)}
        />
      </View>
      <DurationStepper
        value={duration}
        onMinusPress={() => change({duration: shorter(duration)})}
        onPlusPress={() => change({duration: longer(duration)})}
      />
      <Input
        fake
        label="Стоимость работ"
        value={`${numberToPrice(price)} ₽`}
        trailing={<Icon24ChevronRight />}
        onPress={openPriceSheet}
      />

      <SelectDateModal description={description} date={date} onSubmit={picked => change({date: picked})} />
      <SelectTimeModal description={description} time={time} onSubmit={picked => change({time: picked})} />
      <PriceEditModal
        price={price}
        initialPrice={form.initialPrice}
        comment={form.priceComment}
        onSubmitPrice={form.onSubmitPrice}
      />
    </TitledSheetBody>
  )
}

/** Confirms or changes the start, the duration and the price of a standard-tariff order. */
export const ZelkoStandardOrderOfferEditModal = createSheetPortal(
  ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL,
  ZelkoStandardOrderOfferEditModalComponent,
  {type: 'contentHeight', testID: 'conditions_sheet'},
)

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  // About as tall as the form, so that the sheet hardly moves when that comes.
  waiting: {height: 400, alignItems: 'center', justifyContent: 'center'},
  row: {flexDirection: 'row', gap: spaces[3]},
  half: {flex: 1},
}))
