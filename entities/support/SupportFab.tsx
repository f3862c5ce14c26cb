/*
 * Draws a round support button in the top right corner of its parent, with an optional badge for
 * unread messages. The count comes from the store, by way of the order's messengers and then its
 * support chat. A query tells whether the FAQ form is available, and that answer is handed to
 * `onPress`, so the parent decides what a press opens.
 */
import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/constants/appConstants'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import type {RootState} from '@vandro/ke-common/store/types'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {Image, StyleSheet, View} from 'react-native'
import {getChatIdForChatType, getOrderMessengersData} from '~/entities/messenger'
import {BADGE_SIZE_ENUM, Badge, CONSTRAINTS, INDENTS, NativeTouchable, R} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {useSupportFaqKeFormAvailableQuery} from './supportFaq.generated'

interface Props {
  orderId: number | string
  /** With the unread messages of the order's chat with support. */
  shouldShowBadge: boolean
  /**
   * The flag is also false while the query has no data yet.
   */
  onPress(isFaqAvailable: boolean): void
}

/**
 * An order without messenger data, without a support chat or without a count gives 0, so the
 * result is always usable as a number.
 */
function countUnread(state: RootState, orderId: Props['orderId']) {
  const data = getOrderMessengersData(state)
  const chatId = getChatIdForChatType(CONTAINER_TYPE_MSNGR_ADMIN_PREP, data?.messengersMap[orderId])
  return (chatId && data?.messengersCountsMap[orderId]?.chatCountsMap[chatId]) || 0
}

/** Floats over an order's chat with the client. */
export function SupportFab({orderId, shouldShowBadge, onPress}: Props) {
  // With the badge switched off this is 0 whatever the store holds, which also hides the badge
  // below.
  const unread = useAppSelector(state => (shouldShowBadge ? countUnread(state, orderId) : 0))
  const {data} = useSupportFaqKeFormAvailableQuery(undefined)

  return (
    <View testID="support_fab" style={styles.container}>
      <View style={styles.disc}>
        <NativeTouchable
          accessibilityLabel="Поддержка"
          useAndroidFlatTouchableRoundedRippleEffect
          style={styles.button}
          onPress={() => onPress(Boolean(data?.supportFaqKeFormAvailable))}
        >
          <Image source={R.images.icSupportFill} style={styles.picture} />
        </NativeTouchable>
      </View>
      {unread > 0 && (
        <Badge
          size={BADGE_SIZE_ENUM.medium}
          badgeValue={convertNumberBadgeCountToText(unread)}
          styles={styles.badge}
        />
      )}
    </View>
  )
}

const {FAB_SIZE} = CONSTRAINTS
/**
 * The badge takes this too: on Android elevation also decides what is drawn on top, and without it
 * the raised disc would cover the badge.
 */
const ELEVATION = {elevation: 4}
const SHADOW = {
  shadowColor: COLORS.g500,
  shadowOpacity: 0.2,
  shadowRadius: 4,
  shadowOffset: {width: 0, height: 0},
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    top: INDENTS.MEDIUM_PADDING,
    right: INDENTS.MEDIUM_PADDING,
    width: FAB_SIZE + 2,
    height: FAB_SIZE + 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Each system takes its own way to cast a shadow and ignores the other.
  disc: {...SHADOW, ...ELEVATION, borderRadius: FAB_SIZE / 2, backgroundColor: COLORS.g100},
  button: {
    width: FAB_SIZE,
    height: FAB_SIZE,
    borderRadius: FAB_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: {width: 34, height: 34},
  badge: {...ELEVATION, position: 'absolute', top: -2, right: -2},
})
