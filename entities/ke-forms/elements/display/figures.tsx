/*
 * Draws the form's elements without text: an icon in a box, a bar of segments and an empty gap.
 * Sizes come straight from the record, while colours, radius and alignment pass through the enum
 * mappers.
 */
import range from 'lodash/range'
import {Pressable, StyleSheet, View} from 'react-native'
import {Image, TOKENS} from '~/shared/ui/uikit'
import type {ElementProps} from '../../body/formContext'
import {mapEnumAlignToFlexAlign, mapEnumColorToColor, mapEnumRadiusToRadius} from '../../protocol/enumMappers'

/**
 * Stands in for width and height separately, so a record with only `iconWidth: 40` gives 40 by 96.
 */
const USUAL_ICON_SIZE = 96

/**
 * A missing or empty colour skips the mapper and leaves the background unset.
 */
const colorOrNone = (color?: string | null) => (color ? mapEnumColorToColor(color) : undefined)

export function DisplayIcon({element, withMargin = true, onPress}: ElementProps<'DisplayIcon'>) {
  // Without container measures the box has no fixed size and follows its layout and content.
  const box = {
    width: element.containerWidth ?? undefined,
    height: element.containerHeight ?? undefined,
    alignItems: mapEnumAlignToFlexAlign(element.iconAlign ?? 'CENTER'),
    borderRadius: mapEnumRadiusToRadius(element.containerBorderRadius),
    backgroundColor: colorOrNone(element.containerBackgroundColor),
  }
  const size = {width: element.iconWidth ?? USUAL_ICON_SIZE, height: element.iconHeight ?? USUAL_ICON_SIZE}
  return (
    <Pressable
      disabled={!onPress}
      style={[styles.iconBox, box, withMargin && styles.spaceAbove]}
      onPress={onPress}
    >
      <Image source={{uri: element.icon ?? undefined}} style={[size, withMargin && styles.spaceBelow]} />
    </Pressable>
  )
}

export function ProgressBar({
  element: {count, maxCount, elementColor, elementColorNotChecked},
}: ElementProps<'ProgressBar'>) {
  // With `count` 2 and `maxCount` 5, segments 0 and 1 get `elementColor` and 2 to 4 the other one.
  // A count above the maximum colours the whole bar, and a missing maximum draws no segments.
  return (
    <View style={styles.bar}>
      {range(maxCount ?? 0).map(index => (
        <View
          key={index}
          style={[
            styles.segment,
            {backgroundColor: colorOrNone(index < (count ?? 0) ? elementColor : elementColorNotChecked)},
          ]}
        />
      ))}
    </View>
  )
}

export function Spacer({element}: ElementProps<'Spacer'>) {
  return <View style={{height: element.spaces ?? 0}} />
}

const styles = StyleSheet.create({
  iconBox: {justifyContent: 'center'},
  spaceAbove: {marginTop: 24},
  spaceBelow: {marginBottom: 24},
  bar: {flexDirection: 'row', gap: 2, overflow: 'hidden', borderRadius: TOKENS.radius.xs},
  segment: {flex: 1, height: 24, borderRadius: 2},
})
