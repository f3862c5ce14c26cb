import {useAppSelector} from '@vandro/ke-common/store/hooks'
import type {RootState} from '@vandro/ke-common/store/types'
import {A11LABEL_BACK} from '@vandro/rke-navigation'
import {convertNumberBadgeCountToText} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {getOrderMessengersData, getUnreadMessagesCount} from '~/entities/messenger'
import {asBackArrow} from '~/platform/secondTap'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24ChevronLeft} from '~/shared/ui/uikit/icons'
import {BADGE_SIZE_ENUM, Badge, CONSTRAINTS, NativeTouchable} from '~/shared/ui/uikit-rke'

interface Props {
  orderId: string
  showBadge: boolean
  onPress(): void
}

const countUnreadElsewhere = (state: RootState, orderId: string) =>
  getUnreadMessagesCount(state) - (getOrderMessengersData(state)?.messengersCountsMap[orderId]?.total ?? 0)

/** Its badge counts what waits in the chats of the other orders. */
export function HeaderBackButton({orderId, showBadge, onPress}: Props) {
  const badgeText = useAppSelector(state =>
    showBadge ? convertNumberBadgeCountToText(countUnreadElsewhere(state, orderId)) : '',
  )
  return (
    <View ref={asBackArrow}>
      <NativeTouchable
        testID="back_header_button"
        accessibilityLabel={A11LABEL_BACK}
        style={styles.button}
        onPress={onPress}
      >
        <Icon24ChevronLeft color={TOKENS.colors.g500} />
        {badgeText ? (
          <Badge size={BADGE_SIZE_ENUM.medium} badgeValue={badgeText} styles={styles.badge} />
        ) : null}
      </NativeTouchable>
    </View>
  )
}

const styles = StyleSheet.create({
  button: {
    minWidth: CONSTRAINTS.DEFAULT_BUTTON_WIDTH,
    minHeight: CONSTRAINTS.DEFAULT_BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 10,
  },
  badge: {marginLeft: -8, marginBottom: 16},
})
