/*
 * Lists an order's tags in a wrapping row, prices moved to the front and dots between neighbours.
 */
import {Fragment} from 'react'
import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type OrderTag, TagTypes} from '~/entities/order'
import {TextRow, Typography, useTheme} from '~/shared/ui/uikit'
import {Icon16Bonus} from '~/shared/ui/uikit/icons'

/**
 * Decides both the order and the colour, so the tags moved to the front are the ones drawn in the
 * price colour.
 */
const isPrice = ({type}: OrderTag) => type === TagTypes.PRICE

/** Prices first. */
export function TagsList({tags, style}: {tags: readonly OrderTag[]; style?: StyleProp<ViewStyle>}) {
  // Two passes keep the server's order within each group: A, 100, B, 200 becomes 100, 200, A, B.
  // The result is a new array, and the given one is left as it was.
  const sorted = [...tags.filter(isPrice), ...tags.filter(tag => !isPrice(tag))]
  // A dot belongs to the tag after it and the first has none, so three tags get two dots.
  return (
    <View testID="order_tags" style={[styles.list, style]}>
      {sorted.map((tag, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the server may repeat a text.
        <Fragment key={`${tag.text}_${position}`}>
          {position > 0 && (
            <Typography font="HeadingXS" color="g450">
              •
            </Typography>
          )}
          <Tag {...tag} />
        </Fragment>
      ))}
    </View>
  )
}

function Tag(tag: OrderTag) {
  const {colors} = useTheme()
  return (
    <TextRow
      font="HeadingXS"
      color={isPrice(tag) ? 'g500' : 'g450'}
      style={styles.tag}
      leading={!!tag.image && <Image source={{uri: tag.image}} resizeMode="contain" style={styles.picture} />}
      trailing={tag.type === TagTypes.BONUS && <Icon16Bonus color={colors.success500} />}
    >
      {tag.text}
    </TextRow>
  )
}

/**
 * The width limit holds a long tag within the row instead of letting it run past the edge.
 */
const styles = StyleSheet.create({
  list: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6},
  tag: {maxWidth: '100%'},
  picture: {width: 24, height: 24},
})
