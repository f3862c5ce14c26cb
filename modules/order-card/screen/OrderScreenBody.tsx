/*
 * Joins the stored order with the route's parameters and decides which panels lie over the card.
 * availableActions says what the order allows, useOrderActions supplies what the buttons do, and
 * the panels get both as props. Two heights travel the other way: the notices and the block about
 * a disabled bid report theirs, and the card receives them to leave room. Panels that depend on
 * fresh data wait until the order is no longer loading.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {MY_CHATS_LABEL} from '@vandro/ke-common/constants/appConstants'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useRkeRoute} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {IS_ANDROID} from '@vandro/utils-rn'
import {useState} from 'react'
import {createOrderDetailSelector, toggleOrderNoImportantInfoModal} from '~/entities/order'
import {DisabledBidInfoBlock} from '~/modules/bids'
import {createStyleSheet, getLayoutHeight, useStyleSheet} from '~/shared/ui/uikit'
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu/BottomMenu'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {ACTIONS_BAR_HEIGHT} from '~/shared/ui/uikit-rke/actionsBar/heights'
import {Snackbar} from '~/shared/ui/uikit-rke/snackbars/Snackbar'
import {ReducedPrice} from '../actions/ActionsBar'
import {availableActions} from '../actions/actionButtons'
import {OrderCard, type TitleListeners} from '../card/OrderCard'
import {AutoAssignPayPanel} from './AutoAssignPayPanel'
import {NoImportantInfoModal} from './NoImportantInfoModal'
import type {ActionsMenu} from './useActionsMenu'
import {useOrderActions} from './useOrderActions'
import type {CrossSellState} from './useOrderVisit'

/**
 * The non-breaking spaces keep a short preposition on the same line as the word after it.
 */
const CHAT_IS_OPEN = `Теперь можно писать клиенту в${NBSP}разделе${NBSP}«${MY_CHATS_LABEL}».`
const YOU_ARE_CHOSEN = `Клиент вас выбрал. Если условия подходят, перейдите в${NBSP}чат и${NBSP}возьмите заказ.`
const TO_CHAT = 'Перейти в чат'

/**
 * The cross-sell state and the title listeners are not used here; they go on to the card with the
 * rest of cardProps.
 */
interface Props extends CrossSellState, TitleListeners {
  /**
   * The caller holds the menu's state, so the button that opens it can sit outside this component.
   */
  menu: ActionsMenu
  /**
   * Reaches the card within cardProps, and the bid form through useOrderActions.
   */
  analyticsExtraData?: EventParams
}

/** What lies below the bar of an order's screen: the card, and all that is laid over it. */
export function OrderScreenBody({menu, ...cardProps}: Props) {
  const styles = useStyleSheet(styleSheet)
  const dispatch = useAppDispatch()
  const {params} = useRkeRoute<'orderDetailsScreen'>()
  const {orderId} = params
  // May be undefined while the store knows nothing of the order, hence the optional reads below.
  const entry = useAppSelector(createOrderDetailSelector(orderId))
  const actions = useOrderActions(cardProps.analyticsExtraData)
  // A first estimate, replaced by the measured height as soon as the notices are laid out.
  const [actionsHeight, setActionsHeight] = useState(ACTIONS_BAR_HEIGHT)
  // Becomes the card's bottom padding, so that its end can be scrolled clear of the block about a
  // disabled bid.
  const [disabledBidInfoHeight, setDisabledBidInfoHeight] = useState(0)

  // Turns a null order into undefined, so that a single kind of absence is passed on.
  const order = entry?.order ?? undefined
  const view = order?.full_view
  // Also true without an entry, since nothing is loading then. During a reload that sets the flag,
  // the action bar and the notices go away although the old order is still there.
  const isLoaded = !entry?.orderIsLoading
  // Worked out anew on each render, so the buttons follow the stored order. The route can ask for
  // the actions to be hidden.
  const {accept, decline, hasActionBar, leadsToChat, joinChat} = availableActions(
    order,
    params.shouldHideOrderActions,
  )
  // The server's question what the order lacks.
  const question = view?.params?.find(({code}) => code === 'aimi')?.details

  // Stays undefined when the order offers no such action, and the card then gets no config for the
  // button.
  const acceptConfig = accept && {
    title: accept.label,
    priceTitle: accept.priceLabel,
    additionalInfo: !!accept.newCrossLabel && (
      <ReducedPrice oldPrice={accept.newCrossLabel} price={accept.newLabel} />
    ),
    // Passes the whole server button on, because its action type decides between the bid form and
    // a top-up.
    onPress: () => actions.accept(accept),
  }
  const declineConfig = decline && {title: decline.label, onPress: () => actions.decline(decline)}

  // Without the server's action nothing else would close the sheet.
  const closeQuestion = () =>
    question?.action
      ? actions.sendAction(question.action)
      : dispatch(toggleOrderNoImportantInfoModal(orderId))

  // Later siblings are drawn over earlier ones, so the card comes first. The first notice needs a
  // status text or an open chat: a status alone is shown with no press handler, an open chat
  // without a status gets the standard sentence, and with both the status text leads to the chat.
  return (
    <>
      <OrderCard
        {...cardProps}
        orderId={orderId}
        actionsHeight={actionsHeight}
        actionConfigs={{hasActionBar: isLoaded && hasActionBar, acceptConfig, declineConfig}}
        isActionsSticky={!view?.disabled}
        isOrderWithBid={Boolean(view?.last_zayavka)}
        style={{paddingBottom: disabledBidInfoHeight}}
        onChatButtonPress={() => actions.navigateToChat('order_card')}
        offerModalParams={params.offerModalParams}
        openStandardPriceTable={params.openStandardPriceTableOnMount}
      />
      {isLoaded && order?.is_auto_nazn && (
        <AutoAssignPayPanel
          order={order}
          onRefuse={actions.openRefuseForm}
          onSent={actions.afterBidFromCard}
        />
      )}
      <BottomMenu title="Действия" isVisible={menu.isVisible} items={menu.items} onClose={menu.onClose} />
      <NoImportantInfoModal
        isVisible={Boolean(entry?.isNoImportantInfoModalVisible)}
        orderId={orderId}
        title={question?.header}
        description={question?.description}
        successSlideTitle={question?.success_slide_title}
        successSlideDescription={question?.success_slide_description}
        toggle={closeQuestion}
      />
      <BottomFrame style={styles.notices} onLayout={event => setActionsHeight(getLayoutHeight(event))}>
        {isLoaded && (leadsToChat || !!view?.my_status_text) && (
          <Snackbar
            title={view?.my_status_text || CHAT_IS_OPEN}
            actionTitle={TO_CHAT}
            onActionPress={leadsToChat ? () => actions.navigateToChat() : undefined}
          />
        )}
        {isLoaded && joinChat && (
          <Snackbar
            title={YOU_ARE_CHOSEN}
            actionTitle={TO_CHAT}
            isLoading={entry?.joinToChatLoading}
            onActionPress={() => actions.sendAction(joinChat)}
          />
        )}
      </BottomFrame>
      {isLoaded && view?.disabled && (
        <DisabledBidInfoBlock {...view.disabled} orderId={orderId} getHeight={setDisabledBidInfoHeight} />
      )}
    </>
  )
}

/**
 * The frame covers the bottom of the card, and box-none lets touches between the notices through
 * to it. Its bottom padding is part of the measured height, so it also changes the room that the
 * card leaves.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  notices: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    gap: spaces[2],
    paddingHorizontal: spaces[2],
    // On an iPhone the screen's own inset is room enough.
    paddingBottom: IS_ANDROID ? spaces[4] : 0,
    pointerEvents: 'box-none',
  },
}))
