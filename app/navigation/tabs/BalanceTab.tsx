import {NavigationAnalyticsType} from '@vandro/analytics/features'
import {useAtomValue} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {getBalanceText} from './getBalanceText'
import {Tab, type TabButtonProps} from './Tab'

const MAX_BALANCE_DIGIT_COUNT = 5

export function BalanceTab({focused}: TabButtonProps) {
  const profile = useAtomValue(profileAtom)
  return (
    <Tab
      focused={focused}
      label={getBalanceText(profile, MAX_BALANCE_DIGIT_COUNT)}
      icon="wallet"
      iconFocused="walletSolid"
      badgeValue={String(profile?.bonus?.value || '')}
      badgeColor={Tokens.color.success500}
      badgeName="balance"
      analyticEventName={NavigationAnalyticsType.BALANCE_OPEN}
      testID="balance_tab"
    />
  )
}
