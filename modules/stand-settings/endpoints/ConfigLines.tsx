/*
 * Lists the members of a configuration, one line each, and adds a red note to those that the
 * caller's check picks out. A value that is not a string leaves its name standing alone, as the
 * object's contents are unchecked.
 */
import {View} from 'react-native'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {stylesStandSettingsScreen} from '../stylesStandSettingsScreen'

interface Props {
  config: object
  /** Members that would count as missing once saved. */
  isRefused?(name: string, value: unknown): boolean
}

export function ConfigLines({config, isRefused}: Props) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  return (
    <View style={styles.lines}>
      {Object.entries(config).map(([name, value]) => (
        <Typography key={name}>
          <Typography font="BodyMSemiBold">{name}</Typography>: {typeof value === 'string' && value}
          {isRefused?.(name, value) && <Typography color="accentRedText"> — адрес не разрешён</Typography>}
        </Typography>
      ))}
    </View>
  )
}
