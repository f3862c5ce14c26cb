/*
 * Draws the bottom of an order's card: an optional refusal button, the main button, the chat
 * button and the sheet of tariffs. The main button either opens that sheet or, when the answer is
 * given in the chat, does the same as the chat button. The bar reports its measured height, which
 * lifts the chat button above it. Refusal goes through a thunk that opens a form and hands it a
 * callback, which marks the order as refused and loads it anew.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {useState} from 'react'
import {refuseOrderOnScreenAtom} from '~/entities/ke-orders-entity'
import {
  loadOrder,
  OrderAnalytics,
  type OrderRecord,
  type TariffsBlock,
  tariffAnalyticsDataOf,
} from '~/entities/order'
import {BottomBar, Button, getLayoutHeight, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {type AcceptConfig, bottomBarStyles, MainLabel} from '../actions/ActionsBar'
import {ChatButton} from '../actions/ChatButton'
import {TARIFFS_BUTTON_LOCATOR} from '../locators'
import {openOrderForm} from '../openOrderForm'
import {TariffModal} from './TariffModal'

/** Until the bar is measured. */
const ASSUMED_HEIGHT = {withRefusal: 116, alone: 52}

interface Props {
  order: OrderRecord
  block: TariffsBlock
  acceptConfig: AcceptConfig
  /** The client has chosen the specialist: the answer is given in the chat. */
  isAnsweredInChat: boolean
  isTitleVisible: boolean
  onChatButtonPress(): void
}

/** The bottom of an order that is answered through a choice of tariffs. */
export function TariffBar({
  order,
  block,
  acceptConfig,
  isAnsweredInChat,
  isTitleVisible,
  onChatButtonPress,
}: Props) {
  const dispatch = useAppDispatch()
  const [isModalVisible, setIsModalVisible] = useState(false)
  // Serves the first frame only: 116 with a refusal button, 52 without. Each layout of the bar
  // then replaces it, so a refusal button that comes or goes later is taken into account by
  // measuring, not by this line.
  const [height, setHeight] = useState(
    block.refuseButtonText ? ASSUMED_HEIGHT.withRefusal : ASSUMED_HEIGHT.alone,
  )

  // The event is sent from here alone, so a press that leads to the chat is not counted as showing
  // the tariffs.
  function showTariffs() {
    OrderAnalytics.OrderShowTariffsButton({order_id: order.id, ...tariffAnalyticsDataOf(order)})
    setIsModalVisible(true)
  }

  // When the answer is given in the chat, both the text and the handler of the main button change.
  // They hang on the same flag and must change together, or the button would promise one thing and
  // do another.
  return (
    <>
      <TariffsButtons
        handleButtonLayout={setHeight}
        showTariffsButtonText={isAnsweredInChat ? 'Ответить клиенту' : block.scrollButtonText}
        showTariffsButtonDiscountText={block.scrollButtonDiscount}
        onShowTariffsPress={isAnsweredInChat ? onChatButtonPress : showTariffs}
        orderRefuseButtonText={block.refuseButtonText}
        onOrderRefusePress={() => dispatch(openRefuseForm(order.id, block.refuseButtonKeFormID))}
      />
      <ChatButton
        orderId={order.id}
        showText={isTitleVisible}
        onPress={onChatButtonPress}
        bottomIndent={height}
      />
      <TariffModal
        order={order}
        block={block}
        acceptConfig={acceptConfig}
        isVisible={isModalVisible}
        closeModal={() => setIsModalVisible(false)}
      />
    </>
  )
}

const openRefuseForm =
  (orderId: string, formId?: string): AppThunk =>
  dispatch => {
    // An empty id counts as missing too. The press then leaves only a log entry, and no form is
    // opened.
    if (!formId) {
      logger.error(
        {msgData: {orderId}, tags: [DomainEnum.KE_ORDER]},
        'Missing ke form id in onOrderRefusePress.',
      )
      return
    }
    dispatch(
      openOrderForm(formId, orderId, () => {
        // Hooks cannot be used in a thunk, so the atom is set through jotai's default store.
        // Components see the change as long as they read from that same store, with no jotai
        // Provider of their own above them.
        getDefaultStore().set(refuseOrderOnScreenAtom, orderId)
        // Begins after the mark is set, and nothing waits for its end.
        void dispatch(loadOrder(orderId, true))
      }),
    )
  }

interface TariffsButtonsProps {
  handleButtonLayout(height: number): void
  /**
   * The default text stands in only for undefined; an empty string from the server would be kept
   * as it is.
   */
  showTariffsButtonText?: string
  showTariffsButtonDiscountText?: string
  onShowTariffsPress(): void
  orderRefuseButtonText?: string
  onOrderRefusePress(): void
}

/** Tests know both buttons by one id. */
function TariffsButtons({showTariffsButtonText = 'Написать клиенту', ...props}: TariffsButtonsProps) {
  const styles = useStyleSheet(bottomBarStyles)
  return (
    <BottomBar style={styles.bar} onLayout={event => props.handleButtonLayout(getLayoutHeight(event))}>
      {!!props.orderRefuseButtonText && (
        <Button variant="secondary" testID={TARIFFS_BUTTON_LOCATOR} onPress={props.onOrderRefusePress}>
          {props.orderRefuseButtonText}
        </Button>
      )}
      <Button variant="primaryDark" testID={TARIFFS_BUTTON_LOCATOR} onPress={props.onShowTariffsPress}>
        <MainLabel title={showTariffsButtonText}>
          {!!props.showTariffsButtonDiscountText && (
            <Typography font="HeadingXS" color="success300">
              {props.showTariffsButtonDiscountText}
            </Typography>
          )}
        </MainLabel>
      </Button>
    </BottomBar>
  )
}
