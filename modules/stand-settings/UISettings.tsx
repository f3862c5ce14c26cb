/*
 * Shows the switch for the kit's highlight mode and keeps it in step with the stored settings. The
 * record is read once on mount; a change is written first and shown only afterwards, so the switch
 * never runs ahead of the storage. A failed read or write ends in a red toast.
 */
import {loadUISettings, type UISettingsRecord, updateUISettings} from '@vandro/ke-common/storage/uiSettings'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {os} from '~/platform/os'
import {updates} from '~/platform/updates'
import {Switcher, showToast, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {stylesStandSettingsScreen} from './stylesStandSettingsScreen'

const showFailure = ({message}: Error) => showToast(message, {design: 'danger'})

/** The app reads these once, at its start. */
export function UISettings() {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  // Null until the read succeeds, and the switch shows off meanwhile.
  const [settings, setSettings] = useState<UISettingsRecord | null>(null)

  useEffect(() => {
    loadUISettings().then(setSettings, showFailure)
  }, [])

  async function updateSettings(uikitHighlight: boolean) {
    await updateUISettings({uikitHighlight})
    setSettings({uikitHighlight})
    // Only after the write, or the restarted app would read the old value.
    if (os.name === 'ios') await updates.reload()
  }

  return (
    <View style={styles.block}>
      <Typography font="HeadingS">UI</Typography>
      <Switcher
        variant="primary"
        labelPosition="end"
        label="Включить подсветку UI-kit"
        subtitle={os.select({ios: 'Приложение перезагрузится', android: 'Приложение нужно перезагрузить'})}
        checked={settings?.uikitHighlight === true}
        onChange={isOn => updateSettings(isOn).catch(showFailure)}
      />
    </View>
  )
}
