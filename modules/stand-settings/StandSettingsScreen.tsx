import {useStyleSheet} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {Settings} from './Settings'
import {stylesStandSettingsScreen} from './stylesStandSettingsScreen'

interface Props {
  /** A link's parameters are a stand configuration that it offers. */
  route: {params?: object}
  navigation: {goBack(): void}
  /** Pushes belong to the app's shell, which stands above the features. */
  getDeviceToken(): Promise<string>
}

/** The developer menu: another stand, the push token, the kit's highlight mode. Open without a login too. */
export function StandSettingsScreen({route, navigation, getDeviceToken}: Props) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  return (
    <ScreenRoot withSafeArea style={styles.screen}>
      <Settings
        configFromRoute={route.params}
        onBack={() => navigation.goBack()}
        getDeviceToken={getDeviceToken}
      />
    </ScreenRoot>
  )
}
