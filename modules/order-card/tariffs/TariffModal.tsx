/*
 * Lets the user pick one of an order's tariffs and go on to the bid. The outer component holds two
 * sheets, the tariffs and the help over them; the inner one keeps the selected type and whether
 * the list is still cut to one row. Rows report presses upwards, and the selection decides the tip
 * on the button and where it leads. Going on closes the sheet first, then either opens the bid
 * screen for TARIFF_TYPE_TML or calls the handler given by the card.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useState} from 'react'
import {View} from 'react-native'
import {HELP_TYPE_DETAILS, HELP_TYPE_ORDERS, showHelpModal} from '~/entities/ke-orders-entity'
import {
  BidType,
  OrderAnalytics,
  type OrderRecord,
  TARIFF_TYPE_TML,
  type Tariff as TariffRecord,
  type TariffsBlock,
  tariffAnalyticsDataOf,
} from '~/entities/order'
import {TouchableOpacity} from '~/platform/touch'
import {
  Button,
  createStyleSheet,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  TextAction,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon16ChevronDown} from '~/shared/ui/uikit/icons'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {type AcceptConfig, MainLabel, ReducedPrice} from '../actions/ActionsBar'
import {SHOW_OTHER_TARIFF_VIEW_LOCATOR, TARIFFS_CONTINUE_BUTTON_LOCATOR} from '../locators'
import {HelpModal} from './HelpModal'
import {Tariff} from './Tariff'

interface Props {
  order: OrderRecord
  block: TariffsBlock
  /** Its press begins the ordinary bid. */
  acceptConfig: AcceptConfig
  closeModal(): void
}

/** Its content goes with it, so every opening starts with the server's choice. */
export function TariffModal({isVisible, ...props}: Props & {isVisible: boolean}) {
  // Needs the order screen's route with its params around it, which is why tests draw this inside
  // a navigator.
  const {boardAnalyticsData} = useRkeRoute<'orderDetailsScreen'>().params
  // The help is mounted only while the tariffs are visible. Closing them unmounts it, and its
  // cleanup hides it for the next opening.
  return (
    <>
      <MicroBottomSheetAsModal type="contentHeight" isVisible={isVisible} onClosed={props.closeModal}>
        <Tariffs {...props} analyticsExtraData={boardAnalyticsData} />
      </MicroBottomSheetAsModal>
      {isVisible && <HelpModal closeTariffs={props.closeModal} />}
    </>
  )
}

function Tariffs({
  order,
  block,
  acceptConfig,
  closeModal,
  analyticsExtraData,
}: Props & {analyticsExtraData?: EventParams}) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const [selectedType, setSelectedType] = useState(block.defaultTariffType)
  // Taken from the block once; showAll turns it off and nothing turns it on again. While it holds,
  // the first tariff in the server's order is drawn, whichever type is the default.
  const [showsOne, setShowsOne] = useState(Boolean(block.monotariff))
  // Undefined when no tariff has the default type: no row is marked, the button has no tip, and
  // going on begins the ordinary bid. Of a repeated type the first is taken.
  const selected = block.tariffs.find(({type}) => type === selectedType)
  // Common to both events below. For the order in the test it holds order_id "7" with "ppz" as
  // both monotariff and preselected_tariff; a selection adds its own type to these.
  const eventParams = {order_id: order.id, ...tariffAnalyticsDataOf(order)}

  function select(type: string) {
    // Keeps the event to real changes, since a row may call this again for the type it already
    // has.
    if (type === selectedType) return
    OrderAnalytics.OrderTariffSelected({...eventParams, selected_tariff: type})
    setSelectedType(type)
  }

  function showAll() {
    OrderAnalytics.OrderMoreTariffsButton(eventParams)
    setShowsOne(false)
  }

  // The selection was read during this render, so it is still at hand after closeModal has taken
  // the sheet's content away.
  function proceed() {
    closeModal()
    if (selected?.type !== TARIFF_TYPE_TML) return acceptConfig.onPress()
    // The cached slide is looked up through optional steps and is simply undefined when the order
    // came without that form.
    rkeNavigation.goTo(NAVIGATION.BidOrder, {
      orderId: order.id,
      bidType: BidType.TML,
      formTitle: block.formTitle,
      analyticsExtraData,
      cachedBidSlide: order.full_view?.bidForms?.[BidType.TML]?.bidSlideData,
    })
  }

  // The two fallback texts differ: ?? keeps an empty link text from the server, while || replaces
  // an empty button name with "Продолжить".
  return (
    <>
      <MicroBottomSheetScrollView>
        <View style={styles.titleRow}>
          <Typography font="HeadingM" style={styles.title}>
            {block.label}
          </Typography>
          {!!block.details && (
            <TextAction
              variant="link"
              onPress={() => void dispatch(showHelpModal(HELP_TYPE_DETAILS, order.id))}
            >
              {block.details}
            </TextAction>
          )}
        </View>
        {(showsOne ? block.tariffs.slice(0, 1) : block.tariffs).map((tariff, position) => (
          <Tariff
            // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat a type.
            key={`${tariff.type}_${position}`}
            tariff={tariff}
            selected={tariff.type === selectedType}
            onSelect={() => select(tariff.type)}
            onPayOrdersPress={() => void dispatch(showHelpModal(HELP_TYPE_ORDERS, order.id))}
          />
        ))}
        {showsOne && (
          <TouchableOpacity testID={SHOW_OTHER_TARIFF_VIEW_LOCATOR} style={styles.more} onPress={showAll}>
            <Typography font="BodyMCompactSemiBold">
              {block.monotariffLinkText ?? 'Показать другие тарифы'}
            </Typography>
            <Icon16ChevronDown />
          </TouchableOpacity>
        )}
      </MicroBottomSheetScrollView>
      <BottomFrame least={20} style={styles.footer}>
        <Button variant="primaryDark" testID={TARIFFS_CONTINUE_BUTTON_LOCATOR} onPress={proceed}>
          <MainLabel title={block.chooseTariffButtonName || 'Продолжить'}>
            {renderButtonTip(selected)}
          </MainLabel>
        </Button>
      </BottomFrame>
    </>
  )
}

/**
 * Chooses what stands beside the button's title. In the test "Отклик" has both prices and gives
 * 200 ₽ and 150 ₽, while "Позже" has one and gives 300 ₽. A tariff of TARIFF_TYPE_TML shows its
 * title instead, whatever prices it has.
 */
function renderButtonTip(tariff?: TariffRecord) {
  if (!tariff) return null
  const isTml = tariff.type === TARIFF_TYPE_TML
  if (!isTml && tariff.oldPrice && tariff.price)
    return <ReducedPrice oldPrice={tariff.oldPrice} price={tariff.price} />
  return (
    <Typography font="HeadingXS" color="g400">
      {isTml ? tariff.title : tariff.price}
    </Typography>
  )
}

/**
 * The title takes all the free width, which pushes the details link to the far edge.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[3],
    paddingHorizontal: spaces[6],
    paddingBottom: spaces[3],
  },
  title: {flex: 1},
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[1],
    paddingHorizontal: spaces[6],
    paddingTop: spaces[4],
  },
  footer: {paddingHorizontal: spaces[6], paddingTop: spaces[4]},
}))
