/*
 * Draws one chat as a card: avatar, name, read mark, date, subjects with the place, news, and a
 * notice about an unconfirmed number. The item's texts come ready to show, so the code mostly
 * decides which lines appear, and `News` is drawn only for an item with a message or a status. The
 * card is memoised and skips drawing as long as it gets the same `item` object and the same
 * `onPressItem`.
 */
import {located, upperFirst} from '@vandro/utils'
import {memo} from 'react'
import {Text, View} from 'react-native'
import {type ColorName, Counter, createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16Check, Icon16DoubleCheck} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {ChatAvatar} from '../../ChatAvatar'
import type {MessengerCardItem} from './cardItems'

/** By theme, or by the colour that comes in its place. */
const STATUS_COLORS = new Map<unknown, ColorName>([
  ['SUCCESS', 'success500'],
  ['WARNING', 'warning500'],
  ['DISABLED', 'g400'],
  ['ERROR', 'error300'],
  ['PURPLE', 'purple500'],
  ['#2EB518', 'success500'],
  ['#FFB800', 'warning500'],
])

/**
 * Themes and hex colours share one map, matched exactly: '#2eb518' in lower case would miss. A
 * miss, null or undefined gives the neutral `g500`.
 */
const getDSColorTokenNameByTheme = (theme?: string | null) => STATUS_COLORS.get(theme) ?? 'g500'

/** Between a line's text and what stands at its end. */
const STATUS_HORIZONTAL_PADDING = 4

/**
 * The handler takes the order's id, so one function can serve the whole list and stay the same
 * between renders.
 */
interface Props {
  item: MessengerCardItem
  onPressItem(orderId: number): void
}

export const MessengerCard = memo(function MessengerCard({item, onPressItem}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The subjects 'ремонт' and the location 'Москва' give 'Ремонт • Москва'. Without subjects the
  // location stands alone, and if that is empty too, the line isn't drawn.
  const {orderId, subjects, location, unreadStatus, updateDate} = item
  // By the marketplace's rule the dot also stands where no place follows it.
  const subjectLine = subjects ? `${upperFirst(subjects)} • ${location}` : location

  // `unreadStatus` has three values, hence the strict comparisons: null, for somebody else's
  // message, must draw neither mark, while a plain falsy check would show it as sent. The notice
  // about the number is the other way round: false, null and undefined all bring it up.
  return (
    <View {...located(`messenger_card_view_${orderId}`)} style={styles.card}>
      <NativeTouchable iosWithoutFeedback style={styles.content} onPress={() => onPressItem(orderId)}>
        <ChatAvatar name={item.clientName} source={item.avatarImage} isOnline={item.online} />
        <View style={styles.texts}>
          <View style={styles.row}>
            <Typography font="BodyLSemiBold" numberOfLines={1} style={styles.stretched}>
              {item.clientName}
            </Typography>
            {unreadStatus === true && <Icon16DoubleCheck color={TOKENS.colors.g500} testID="message_read" />}
            {unreadStatus === false && <Icon16Check color={TOKENS.colors.g400} testID="message_sent" />}
            {updateDate ? (
              <Typography font="BodyS" color="g400" numberOfLines={1}>
                {updateDate}
              </Typography>
            ) : null}
          </View>
          {subjectLine ? (
            <Typography font="BodyM" numberOfLines={1}>
              {subjectLine}
            </Typography>
          ) : null}
          {item.message || item.status ? <News item={item} /> : null}
          {item.isVerified !== true && (
            <Typography font="BodySSemiBold" color="g400">
              Клиент пока не подтвердил номер
            </Typography>
          )}
        </View>
      </NativeTouchable>
    </View>
  )
})

/**
 * The count is a string, and '0' is truthy, so it is turned into a number before the check. The
 * counter shares the message's row and therefore appears only together with a message.
 */
function News({
  item: {message, unreadMessagesCount, status, tml_payment_status: payment},
}: Pick<Props, 'item'>) {
  const styles = useStyleSheet(styleSheet)
  // Only an undefined theme hands over to the colour. A theme of null is still looked up as a
  // theme and ends in `g500`, even if the status has a colour.
  return (
    <>
      {message ? (
        <View style={styles.row}>
          <Typography font="BodyM" color="g450" numberOfLines={1} style={styles.stretched}>
            {message}
          </Typography>
          {Number(unreadMessagesCount) > 0 && (
            <Counter size="m" variant="primaryBrand" testID="unread_counter">
              {unreadMessagesCount}
            </Counter>
          )}
        </View>
      ) : null}
      {status && (
        <Typography
          font="BodySSemiBold"
          // News of a status come without its theme, and only with a colour.
          color={getDSColorTokenNameByTheme(status.theme === undefined ? status.color : status.theme)}
        >
          {status.title}
        </Typography>
      )}
      {payment?.message ? (
        <Text numberOfLines={1} style={[styles.payment, {color: payment.color ?? undefined}]}>
          {payment.message}
        </Text>
      ) : null}
    </>
  )
}

/**
 * `stretched` gives the name and the message the free width, which pushes the marks, the date and
 * the counter to the right edge. `payment` carries its own font because it styles a plain `Text`,
 * whose colour is a raw value from the item and not a token's name.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces, oldFonts}}) => ({
  card: {marginBottom: spaces[1], borderRadius: spaces[6], overflow: 'hidden', backgroundColor: colors.g100},
  content: {flexDirection: 'row', gap: spaces[3], padding: spaces[4]},
  texts: {flex: 1, gap: 2},
  row: {flexDirection: 'row', alignItems: 'center', gap: STATUS_HORIZONTAL_PADDING},
  stretched: {flex: 1},
  payment: {...oldFonts.BodyM, marginVertical: 3},
}))
