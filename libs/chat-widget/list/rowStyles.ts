import memoize from 'lodash/memoize'
import type {ViewStyle} from 'react-native'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {spaces} from '~/shared/ui/uikit/tokens/sizes'
import {REACTIONS_OVERHANG} from '../message/geometry'

/** Turns the list, so that it begins at the bottom, and each of its rows back. */
export const invertedStyle = {transform: [{scale: -1}]}

const step = spaces.m

/** In a turned list the bottom margin is the gap above. */
const gaps = (above: number, below = 0): ViewStyle => ({
  marginBottom: above,
  ...(below > 0 && {marginTop: below}),
})

// The message below a line or a notice keeps two steps away by itself.
export const DATE_LINE_STYLE = {...invertedStyle, ...gaps(step[6], step[6] - step[2])}
export const UNREAD_LINE_STYLE = {...invertedStyle, ...gaps(step[4], step[4] - step[2])}

interface Row {
  type: EnrichedMessage['$type']
  isFirstInGroup: boolean
  isLastInGroup: boolean
  hasReactions: boolean
}

export function getMessageSpacing({type, isFirstInGroup, isLastInGroup, hasReactions}: Row) {
  const isSystem = type === 'system'
  const above = isSystem ? step[6] : step[isFirstInGroup ? 2 : 1]
  if (isLastInGroup) return gaps(above, isSystem ? step[6] - step[2] : 0)
  return gaps(above, hasReactions ? REACTIONS_OVERHANG : 0)
}

/** The same object for the same kind of row, so that a row which hasn't changed is not drawn again. */
export const getRowStyle = memoize(
  (row: Row): ViewStyle => ({
    ...invertedStyle,
    flexDirection: row.type === 'outbound' ? 'row-reverse' : 'row',
    ...getMessageSpacing(row),
  }),
  row => Object.values(row).join(),
)
