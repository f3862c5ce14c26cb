/*
 * Walks the items of a block in the server's order and hands each to the component for its type;
 * an item of an unknown type leaves an empty fragment. The block always has a bottom margin, but
 * becomes a coloured panel only if its background is a known name. Link presses are reported
 * upwards, while the link item opens the address itself.
 */
import {Fragment} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {Divider} from '../layout/Divider'
import {DEFAULT_BORDER_RADIUS} from '../styles/constants'
import {INDENTS} from '../styles/INDENTS'
import {type CompoundBlock, PartViewType} from './compoundTypes'
import {DescriptionItem} from './DescriptionItem'
import {LinkItem} from './LinkItem'
import {ParamItem} from './ParamItem'

interface Props {
  block: CompoundBlock
  onLinkClick?: (linkTitle: string) => void
  style?: StyleProp<ViewStyle>
}

/** A small panel of values, descriptions and links that the server describes. */
export function CompoundView({block, onLinkClick, style}: Props) {
  // A missing or unknown name gives undefined, and then the padding and the rounded corners are
  // left out too, not just the fill.
  const backgroundColor = Object.entries(COLORS).find(([name]) => name === block.background)?.[1]
  return (
    <View style={[styles.block, backgroundColor && [styles.panel, {backgroundColor}], style]}>
      {block.items.map((item, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an item has nothing but its place.
        <Fragment key={position}>
          {item.type === PartViewType.PARAM && <ParamItem item={item} />}
          {item.type === PartViewType.DESCRIPTION && <DescriptionItem item={item} />}
          {item.type === PartViewType.SEPARATOR && <Divider style={styles.separator} />}
          {item.type === PartViewType.LINK && <LinkItem item={item} onLinkClick={onLinkClick} />}
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {marginBottom: INDENTS.NEW_PADDING},
  panel: {borderRadius: DEFAULT_BORDER_RADIUS, padding: INDENTS.NEW_PADDING},
  separator: {marginVertical: 14},
})
