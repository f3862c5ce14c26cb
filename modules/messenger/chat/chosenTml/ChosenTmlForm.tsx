/*
 * Replaces the composer with a form whose first message is sent as a bid. The outer part explains
 * the commission and may show the chat's actions; BidField holds the text, checks its length and
 * sends it. The order, its bidding state and price_hsh come from the store, while the draft is
 * registered under a name made from the order id. A success locks the field and forgets the draft;
 * onBidError is handed on for the other outcome.
 */
import {useWriteOnce} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {type ReactNode, useMemo, useState} from 'react'
import {View} from 'react-native'
import {MESSENGER_REL_TYPE_ORDER} from '~/entities/messenger'
import {
  BidType,
  createBidSlideSelector,
  createOrderIsBiddingSelector,
  createOrderSelector,
  getOrderCompetitionInfo,
  sendBidPpk,
  TmlFormAnalytics,
  useBidTextLimits,
} from '~/entities/order'
import {PaymentMethodTypes} from '~/entities/payment'
import {unfinished, useUnfinished} from '~/entities/unfinished'
import {useChatActions} from '~/libs/chat-widget'
import {
  Button,
  createStyleSheet,
  Divider,
  Input,
  Typography,
  useButtonIconColor,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {Icon24ArrowUp} from '~/shared/ui/uikit/icons'

interface Props {
  orderId: string
  chatId: string
  /** The commission, as the tariff names it. */
  price?: string
  /**
   * Passed in ready-made; the form only decides whether to show it.
   */
  chatActions: ReactNode
  onBidError(): void
}

/** Stands in place of the composer. The first message is the bid. */
export function ChosenTmlForm({orderId, chatId, price, chatActions, onBidError}: Props) {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const chat = useMemo(
    () => ({relType: MESSENGER_REL_TYPE_ORDER, relValue: orderId, chatId}) as const,
    [orderId, chatId],
  )
  // Read here for its length alone: one action shows nothing, two show the row, and a list not yet
  // loaded counts as zero.
  const [{data: actions}] = useChatActions(chat)

  return (
    <View style={styles.form}>
      <Divider />
      <View testID="info_chosen_view">
        <View style={styles.texts}>
          <Typography font="BodyMSemiBold">Вы можете бесплатно писать в чат.</Typography>
          <Typography font="BodyM">
            {`Комиссия ${price ? `${price} ` : ''}спишется, только если выполните заказ. `}
            <Typography
              font="BodyM"
              style={styles.link}
              onPress={() => dispatch(setKeForm({type: 'chosen_tml_guide'}))}
            >
              Подробнее
            </Typography>
          </Typography>
        </View>
        {/* By the marketplace's rule a single action is not offered here. */}
        {(actions?.length ?? 0) > 1 && chatActions}
      </View>
      <Divider />
      <BidField orderId={orderId} onBidError={onBidError} />
    </View>
  )
}

function BidField({orderId, onBidError}: Pick<Props, 'orderId' | 'onBidError'>) {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  const iconColor = useButtonIconColor('primaryDark')
  const order = useAppSelector(createOrderSelector(orderId))
  const isBidding = useAppSelector(createOrderIsBiddingSelector(orderId))
  // Undefined when the store has no such slide; the bid is then dispatched with price_hsh
  // undefined.
  const price_hsh = useAppSelector(createBidSlideSelector(orderId, BidType.TML))?.price_hsh
  // An absent or zero limit turns off both the check and the counter under the field. With a limit
  // of 100, a text of length 100 can be sent and one of 101 cannot.
  const {maxBidTextLength} = useBidTextLimits(orderId)
  const [text, setText] = useState('')
  // The form stays, with its text, until the order has been loaded again. Another press would report the bid twice.
  const [isSent, setIsSent] = useState(false)
  // isBidding comes from the store, isSent from this form. Without isSent the field would open
  // again as soon as the store stops reporting a running bid.
  const isLocked = isBidding || isSent
  // By the marketplace's rule most emoji count as two here, and as one in the bid form.
  const isTooLong = maxBidTextLength ? text.length > maxBidTextLength : false

  // Includes the order id, so the drafts of different orders stay apart.
  const subject = `first message ${orderId}`
  useUnfinished<string>(subject, {
    // Undefined says that there is nothing to keep, which holds for an empty field and for a text
    // already sent.
    read: () => (isSent ? undefined : text || undefined),
    restore: setText,
    // Like the draft of any other message. The bid may also fail after its chat was left.
    outlivesClosing: () => true,
  })

  const [send] = useWriteOnce(() => {
    // Forgets the stored draft but leaves the text in state, so the locked field still shows what
    // was sent.
    function onSent() {
      setIsSent(true)
      void unfinished(subject).forget()
      TmlFormAnalytics.tmlFormSubmitSuccess(orderId, PaymentMethodTypes.FROM_BALANCE, false, false, {
        zayavka_text: text,
        order_competition_info: getOrderCompetitionInfo(order),
      })
    }
    // The bid takes a numeric id, so orderId must be numeric text: "77" becomes 77.
    const bid = {order_id: Number(orderId), nk_comment: text, is_lidgen: true, price_hsh}
    return dispatch(sendBidPpk(bid, onSent, false, onBidError))
  })

  return (
    <View style={styles.row}>
      <Input
        testID="chosen_tml_form_input"
        size="small"
        multiline
        numberOfLines={1}
        maxNumberOfLines={6}
        autoFocus
        placeholder="Написать сообщение..."
        keepPlaceholderOnFocus
        value={text}
        onChangeText={setText}
        disabled={isLocked}
        invalid={isTooLong}
        subtitle={text && maxBidTextLength ? `${text.length} из ${maxBidTextLength}` : undefined}
        style={styles.input}
      />
      {text ? (
        <Button
          testID="send_message_button"
          accessibilityLabel="Отправить"
          size="s"
          variant="primaryDark"
          icon={<Icon24ArrowUp color={iconColor} />}
          disabled={isLocked || isTooLong}
          onPress={() => send()}
        />
      ) : null}
    </View>
  )
}

/**
 * In the row, flex-end keeps the send button at the bottom edge while the field grows to as many
 * as six lines.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  form: {width: '100%'},
  texts: {gap: spaces[1], paddingHorizontal: spaces[4], paddingVertical: spaces[3]},
  link: {textDecorationLine: 'underline'},
  row: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spaces[2],
    paddingHorizontal: spaces[3],
    paddingTop: spaces[2],
  },
  input: {flex: 1},
}))
