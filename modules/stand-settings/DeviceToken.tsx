/*
 * Fetches the device token once mounted and shows it in a field for selecting and copying. The
 * field is empty until the promise resolves, and a rejection leaves it that way with only the
 * placeholder to see.
 */
import {located, noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {InvisibleInput, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {stylesStandSettingsScreen} from './stylesStandSettingsScreen'

export function DeviceToken({getDeviceToken}: {getDeviceToken(): Promise<string>}) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  const [token, setToken] = useState('')

  // Runs again whenever the getter's identity changes, so a parent should pass a stable function.
  useEffect(() => {
    getDeviceToken().then(setToken, noop)
  }, [getDeviceToken])

  // The value is controlled and changes are ignored, so typing can't alter the token.
  return (
    <View style={styles.block}>
      <Typography font="HeadingS">Device token</Typography>
      {/* Editable, because Android lets nobody select the text of a field that isn't. */}
      <InvisibleInput
        multiline
        value={token}
        onChangeText={noop}
        placeholder="Device token"
        showSoftInputOnFocus={false}
        showClearIcon={false}
        inputStyle={styles.token}
        {...located('device_token')}
      />
    </View>
  )
}
