import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {SUPPORT_TITLE} from '@vandro/ke-common/appConstants'
import {Tab, type TabButtonProps} from './Tab'

export function HelpTab({focused}: TabButtonProps) {
  return (
    <Tab
      focused={focused}
      label={SUPPORT_TITLE}
      icon="help"
      iconFocused="helpSolid"
      badgeName="support"
      analyticEventName={NavigationAnalyticsType.SUPPORT_OPEN}
      testID="help_tab"
    />
  )
}
