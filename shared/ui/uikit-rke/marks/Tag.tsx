/*
 * Draws a chip with a name, an optional picture before it and an optional cross for removing it.
 * The chip keeps no state: a press on the cross only reports the `id`, and the owner has to take
 * the chip away.
 */
import {located, upperFirst} from '@vandro/utils'
import {Image, type ImageSourcePropType, StyleSheet, Text, View} from 'react-native'
import {COLORS} from '../colors/COLORS'
import {controlPictures} from '../pictures/controlPictures'
import {INDENTS} from '../styles/INDENTS'
import {Typography} from '../styles/Typography'
import {NativeTouchable} from '../touchables/NativeTouchable'

// Both are accessibility labels too: test drivers find them by either.
const TAG_LOCATOR = 'tag'
const TAG_REMOVE_LOCATOR = 'tag_remove'

interface Props<Id> {
  /**
   * Handed back as it came, in the caller's own type; neither shown nor part of the locators.
   */
  id: Id
  name: string
  icon?: ImageSourcePropType
  /**
   * Alone decides whether the cross is drawn; without `onRemovePress` a press on it does nothing.
   */
  removable?: boolean
  onRemovePress?: (id: Id) => void
}

/**
 * The locators take the name as given, while the text starts with a capital: "офис" shows as
 * "Офис" but is found by "tag_офис". Chips of the same name share their locators.
 */
export function Tag<Id>({id, name, icon, removable, onRemovePress}: Props<Id>) {
  const nameId = `${TAG_LOCATOR}_${name}`
  const crossId = `${TAG_REMOVE_LOCATOR}_${name}`
  return (
    <View style={styles.chip}>
      {icon ? <Image source={icon} /> : null}
      <Text style={styles.name} {...located(nameId)}>
        {upperFirst(name)}
      </Text>
      {removable && (
        <NativeTouchable
          style={styles.cross}
          {...located(crossId, `Убрать ${name}`)}
          onPress={() => onRemovePress?.(id)}
        >
          <Image source={controlPictures.icCloseDark} style={styles.cross} />
        </NativeTouchable>
      )}
    </View>
  )
}

/**
 * A long name shrinks and wraps, leaving the cross its room, and the chip grows from its least
 * height of 22. The right and bottom margins keep neighbouring chips apart when they wrap.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 22,
    borderRadius: 11,
    backgroundColor: COLORS.g250,
    paddingHorizontal: INDENTS.NEW_TINY_PADDING,
    marginRight: INDENTS.NEW_PADDING_HALVED,
    marginBottom: INDENTS.NEW_PADDING_HALVED,
  },
  name: {
    ...Typography.body.m.regular,
    color: COLORS.g500,
    marginVertical: INDENTS.NEW_TINY_PADDING_HALVED,
    marginHorizontal: INDENTS.NEW_TINY_PADDING,
    flexShrink: 1,
  },
  cross: {width: 16, height: 16},
})
