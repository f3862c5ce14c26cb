import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {SUPPORT_TITLE} from '@vandro/ke-common/constants/appConstants'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {getSupportChatUnreadBadge} from '~/entities/support'
import {useUpdateDownloadedBadge} from '~/modules/updates'
import {Tab, type TabButtonProps} from './Tab'

export function HelpTab({focused}: TabButtonProps) {
  const unreadBadge = useAppSelector(getSupportChatUnreadBadge)
  const updateBadge = useUpdateDownloadedBadge()
  return (
    <Tab
      focused={focused}
      label={SUPPORT_TITLE}
      icon="help"
      iconFocused="helpSolid"
      badgeValue={unreadBadge || updateBadge}
      badgeName="support"
      analyticEventName={NavigationAnalyticsType.SUPPORT_OPEN}
      testID="help_tab"
    />
  )
}
