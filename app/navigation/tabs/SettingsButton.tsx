import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {located} from '@vandro/utils'
import {StyleSheet} from 'react-native'
import {Icon24Settings} from '~/shared/ui/uikit/icons'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

const SETTINGS_BUTTON_LOCATOR = 'settings_button'

/** In the header of the profile tab. */
export function SettingsButton() {
  const {colors} = useTheme()
  return (
    <NativeTouchable
      {...located(SETTINGS_BUTTON_LOCATOR, 'Настройки')}
      style={styles.button}
      onPress={() => rkeNavigation.goTo(NAVIGATION.SettingsScreen, {})}
    >
      <Icon24Settings color={colors.g500} />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({button: {padding: 8}})
