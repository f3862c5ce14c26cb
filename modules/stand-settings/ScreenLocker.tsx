import {useDeferredTrue} from '@vandro/hooks'
import {View} from 'react-native'
import {useStyleSheet} from '~/shared/ui/uikit'
import {stylesStandSettingsScreen} from './stylesStandSettingsScreen'

const LOCKED_MS = 330

/** The screen appears at once under a finger that is still tapping its hidden entry. */
export function ScreenLocker() {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  const isOpen = useDeferredTrue(true, {ms: LOCKED_MS})
  return isOpen ? null : <View testID="screen_locker" collapsable={false} style={styles.locker} />
}
