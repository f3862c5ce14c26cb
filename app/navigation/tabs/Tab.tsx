import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import {getNavigationBadges, type TabBadgeName} from '~/entities/interface-data'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Icon} from '~/shared/ui/uikit/icons'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import type {TabEvent} from './NavigationAnalytics'
import {reportTabOpen} from './reportTabOpen'
import {TabBadge} from './TabBadge'

export interface TabButtonProps {
  focused: boolean
}

interface Props extends TabButtonProps {
  label: string
  /** Names of the icon set. */
  icon: string
  iconFocused: string
  badgeValue?: string
  badgeColor?: string
  /** Under which name the server may send a picture for the badge. */
  badgeName: TabBadgeName
  analyticEventName: TabEvent
  testID: string
}

/** What a button of the tab bar shows. It reports every time that its tab gains focus. */
export function Tab({focused, badgeValue = '', analyticEventName, ...props}: Props) {
  const {colors} = useTheme()
  const dispatch = useAppDispatch()
  const badgeIcon = useAppSelector(state => getNavigationBadges(state)?.[props.badgeName])

  const report = useEffectEvent((event: TabEvent) => dispatch(reportTabOpen(event, badgeValue)))
  useEffect(() => {
    if (focused) report(analyticEventName)
  }, [focused, analyticEventName])

  return (
    <View testID={props.testID} style={styles.tab}>
      <Icon
        name={focused ? props.iconFocused : props.icon}
        size={24}
        color={focused ? undefined : colors.g450}
      />
      <TabBadge value={badgeValue} icon={badgeIcon} backgroundColor={props.badgeColor} />
      <Typography
        font={focused ? 'BodyXSMedium' : 'BodyXS'}
        color={focused ? 'g500' : 'g450'}
        numberOfLines={1}
        // A fifth of a small screen holds no larger one.
        maxFontSizeMultiplier={1.1}
      >
        {props.label}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  tab: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingTop: 5},
})
