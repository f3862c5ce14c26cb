import {upperFirst} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import type {SnippetStatus} from '~/entities/ke-orders-entity'
import {Typography} from '~/shared/ui/uikit'
import {Mark} from './Mark'
import {STATUS_MARKS} from './marks'
import {getDSColorTokenNameByTheme} from './statusColor'

interface Props {
  status: SnippetStatus
  lines: number
}

export function StatusLine({status: {text, color, theme}, lines}: Props) {
  const mark = STATUS_MARKS[color ?? '']
  return (
    <View style={styles.line}>
      {mark && <Mark {...mark} style={styles.icon} />}
      <Typography
        font="BodyMCompact"
        color={getDSColorTokenNameByTheme(theme)}
        numberOfLines={lines}
        style={styles.text}
      >
        {upperFirst(text)}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 6, marginTop: 8},
  icon: {marginTop: 2},
  text: {flex: 1},
})
