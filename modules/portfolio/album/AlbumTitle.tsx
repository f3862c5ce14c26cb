/*
 * Draws the album's name as a heading, or as a focused input with the error under it, inside one
 * animated background. It stores no name itself: text, error and mode come from the caller's
 * state, and typing goes back through `changeName`. A tap colours the background first and
 * switches to the input after a delay.
 */
import {useDebouncedCallback} from '@vandro/hooks'
import {Animated, Pressable, TextInput, View} from 'react-native'
import {textField} from '~/platform/textField'
import {createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16AlertCircleSolid} from '~/shared/ui/uikit/icons'
import {usePressedColor} from '../albums/usePressedColor'
import type {AlbumTitleState} from './useAlbumTitle'

/**
 * Goes to both the press colour and the debounce, so that the switch to the input stays in step
 * with the colour.
 */
const PRESS_DURATION = 200

/** The album's name, which a tap turns into an input. */
export function AlbumTitle({name, errorText, isEditing, changeName, startEditing}: AlbumTitleState) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {backgroundColor, setPressed} = usePressedColor(PRESS_DURATION)
  // A second tap during the wait starts it again, so a double tap begins editing once.
  const editAfterPress = useDebouncedCallback(
    () => {
      startEditing()
      setPressed(false)
    },
    PRESS_DURATION,
    [startEditing, setPressed],
  )

  function press() {
    setPressed(true)
    editAfterPress()
  }

  // The background belongs to both: an animation ends, wherever it is, when what it moves is taken away.
  return (
    <Animated.View style={[styles.frame, {backgroundColor}]}>
      {isEditing ? (
        <View style={styles.content}>
          <TextInput
            testID="album_name"
            autoFocus
            placeholder="Название альбома"
            placeholderTextColor={colors.textHint}
            style={styles.input}
            value={name}
            onChangeText={changeName}
          />
          {!!errorText && (
            <View style={styles.error}>
              <Icon16AlertCircleSolid color={colors.errorText} />
              <Typography font="BodyS" color="errorText" style={styles.errorText}>
                {errorText}
              </Typography>
            </View>
          )}
        </View>
      ) : (
        <Pressable testID="album_title" style={styles.content} onPress={press}>
          <Typography font="HeadingM" numberOfLines={3}>
            {name}
          </Typography>
        </Pressable>
      )}
    </Animated.View>
  )
}

/**
 * In `input` the later keys win, so `padding: 0` and the colour hold whatever the font or the bare
 * style brings. `flex: 1` lets a long error wrap beside its icon.
 */
const styleSheet = createStyleSheet(({theme: {colors, oldFonts, radii, spaces}}) => ({
  frame: {marginHorizontal: spaces[2], borderRadius: radii.m},
  content: {paddingVertical: spaces[2], paddingHorizontal: spaces[4]},
  input: {...oldFonts.HeadingM, ...textField.bareStyle, padding: 0, color: colors.textPrimary},
  error: {flexDirection: 'row', gap: spaces[1], marginTop: spaces[2]},
  errorText: {flex: 1},
}))
