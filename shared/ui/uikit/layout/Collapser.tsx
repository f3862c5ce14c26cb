/*
 * Draws a pressable row with a centred label and a chevron, and leaves the opening itself to the
 * caller's `onPress`: no state is kept here.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {OptionalTouchable} from '~/shared/ui/uikit-rke/touchables/OptionalTouchable'
import {Typography} from '../components/Typography/Typography'
import {Icon16ChevronDown} from '../icons'
import {TOKENS} from '../tokens/TOKENS'

export interface CollapserProps {
  /**
   * An empty string counts as missing: either way the label falls back to the default text.
   */
  title?: string
  /**
   * Applied after the row's own style, so a `marginTop` given here replaces the usual 12.
   */
  styles?: StyleProp<ViewStyle>
  onPress?(): void
}

/** A label between two lines that opens the rest of a list. */
export function Collapser({title, styles: rootStyle, onPress}: CollapserProps) {
  return (
    <OptionalTouchable style={[styles.root, rootStyle]} onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.line} />
        <View style={[styles.row, styles.label]}>
          <Typography font="HeadingXXS" color="g500" disableAdaptive style={styles.title}>
            {title || 'Смотреть все'}
          </Typography>
          <Icon16ChevronDown color={TOKENS.colors.g500} />
        </View>
        <View style={styles.line} />
      </View>
    </OptionalTouchable>
  )
}

/**
 * The two lines take equal shares of the width that the label leaves, which keeps it in the
 * middle.
 */
const styles = StyleSheet.create({
  root: {paddingHorizontal: 4, marginTop: 12},
  row: {flexDirection: 'row', alignItems: 'center'},
  line: {flex: 1, height: 1, backgroundColor: TOKENS.colors.g300},
  label: {paddingVertical: 6, paddingHorizontal: 16},
  title: {marginRight: 4},
})
