/*
 * Lays out the developer menu: a header with the way back, and a scrolling list of the device
 * token, the endpoints and the UI settings. It keeps no state itself and hands the route's
 * configuration and the token getter to the blocks that use them. The locker is placed beside the
 * scroll view and not in it, so it doesn't scroll away with the content.
 */
import {Fragment} from 'react'
import {ScrollView, View} from 'react-native'
import {os} from '~/platform/os'
import {Button, Divider, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronLeftNav} from '~/shared/ui/uikit/icons'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'
import {DeviceToken} from './DeviceToken'
import {EndpointSettings} from './endpoints/EndpointSettings'
import {ScreenLocker} from './ScreenLocker'
import {stylesStandSettingsScreen} from './stylesStandSettingsScreen'
import {UISettings} from './UISettings'

interface Props {
  configFromRoute?: object
  onBack(): void
  getDeviceToken(): Promise<string>
}

/** On iOS the list makes room itself. On Android it keeps the focused field in sight when it is made shorter. */
const AboveKeyboard = os.name === 'ios' ? Fragment : KeyboardWrapper

export function Settings({configFromRoute, onBack, getDeviceToken}: Props) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  // automaticallyAdjustKeyboardInsets works on iOS only, which is why the wrapper takes over
  // elsewhere. Taps are passed on as "handled" so that a button reacts to the first tap while the
  // keyboard is open, without that tap being spent on closing it.
  return (
    <>
      <View style={styles.header}>
        <Button iconOnly size="s" variant="tertiary" aria-label="Назад" onPress={onBack}>
          <Icon24ChevronLeftNav />
        </Button>
        <Typography font="HeadingS">Dev menu</Typography>
      </View>
      <ScreenLocker />
      <AboveKeyboard>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          <DeviceToken getDeviceToken={getDeviceToken} />
          <Divider />
          <EndpointSettings configFromRoute={configFromRoute} />
          <Divider />
          <UISettings />
        </ScrollView>
      </AboveKeyboard>
    </>
  )
}
