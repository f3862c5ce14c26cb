/*
 * Draws a row with a place's title and description, an optional drawing before them and an
 * optional button for further actions after them. The drawing and the row's padding both follow
 * `iconType`, so they change together. The title's collapsing is disabled here.
 */
import {StyleSheet, View} from 'react-native'
import {Drawing} from '../pictures/Drawing'
import {NativeTouchable} from '../touchables/NativeTouchable'
import {OptionalTouchable} from '../touchables/OptionalTouchable'
import {EXACT_GEO_POINT_ITEM_PRESET_LOCATOR, MANY_ACTIONS_HOLDER_LOCATOR} from './frame/locators'
import {presetStyles} from './frame/presetStyles'
import {TextInfo, type TextInfoProps} from './frame/TextInfo'

interface Props extends TextInfoProps {
  /**
   * Left out, it removes the whole holder, not just the drawing, and the row takes its padding
   * without a picture.
   */
  iconType?: 'home' | 'pin'
  /**
   * Its presence draws the button. The button lies inside the row's own touchable and has its own
   * handler, apart from `onPress`.
   */
  manyActionsPress?: () => void
  onPress?: () => void
}

/** An address or a point on the map. */
export function ExactGeoPointItemPreset({iconType, title, description, manyActionsPress, onPress}: Props) {
  const padding = iconType ? presetStyles.withPicture : presetStyles.withoutPicture
  return (
    <OptionalTouchable
      style={[presetStyles.root, styles.row, padding]}
      testID={EXACT_GEO_POINT_ITEM_PRESET_LOCATOR}
      onPress={onPress}
    >
      {iconType && (
        <View style={[presetStyles.pictureHolder, styles.holder]}>
          <Drawing name={iconType === 'home' ? 'home' : 'pin'} />
        </View>
      )}
      <TextInfo title={title} description={description} disableTitleCollapsing />
      {manyActionsPress && (
        <NativeTouchable
          style={styles.moreActions}
          testID={MANY_ACTIONS_HOLDER_LOCATOR}
          accessibilityLabel="Действия"
          onPress={manyActionsPress}
        >
          <Drawing name="moreActions" size={16} />
        </NativeTouchable>
      )}
    </OptionalTouchable>
  )
}

/**
 * The button's padding leaves 32 - 2 × 8 = 16 points, just the size of its drawing, so change the
 * three together. It stays centred in height when a long text makes the row taller than 56.
 */
const styles = StyleSheet.create({
  row: {minHeight: 56},
  holder: {borderRadius: 8},
  moreActions: {width: 32, height: 32, padding: 8, borderRadius: 8, alignSelf: 'center'},
})
