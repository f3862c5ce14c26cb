import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {getNavigationActiveModerations} from '~/entities/interface-data'
import {useNoticesWithActionBlock} from '~/entities/ke-profile-entity'
import {Tab, type TabButtonProps} from './Tab'

export const PROFILE_LABEL = 'Анкета'

export function ProfileTab({focused}: TabButtonProps) {
  const moderationCount = useAppSelector(getNavigationActiveModerations)?.length ?? 0
  const noticeCount = useNoticesWithActionBlock().keProfileHeadInfoNotices.length
  return (
    <Tab
      focused={focused}
      label={PROFILE_LABEL}
      icon="user"
      iconFocused="userSolid"
      badgeValue={String(moderationCount + noticeCount)}
      badgeName="myProfile"
      analyticEventName={NavigationAnalyticsType.PROFILE_OPEN}
      testID="profile_tab"
    />
  )
}
