/*
 * Draws the small icon of a moderation status, looked up first by the place it is shown in and
 * then by its name.
 */
import {StyleSheet, View} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'

const SIZE = 16
const {error300, error500, g300} = TOKENS.colors

type Look = {name: string; color: string}

const ATTENTION = {name: 'minusCircleSolid', color: error500}

/**
 * The two places differ only in the colour of the waiting icon: g300 in a row, error300 in a
 * header.
 */
const ICONS: Record<'item' | 'header', Record<string, Look>> = {
  item: {attention: ATTENTION, waiting: {name: 'clock', color: g300}},
  header: {attention: ATTENTION, waiting: {name: 'clock', color: error300}},
}

/** Follows the text of a moderation status. */
export function StatusIcon({iconName = '', variant}: {iconName?: string; variant: keyof typeof ICONS}) {
  // A name without an entry draws nothing, not even the empty box, so the text beside it keeps its
  // place.
  const icon = ICONS[variant][iconName]
  if (!icon) return null
  return (
    <View style={styles.box}>
      <Icon {...icon} size={SIZE} />
    </View>
  )
}

const styles = StyleSheet.create({box: {width: SIZE, height: SIZE, marginLeft: 5}})
