/*
 * Draws tags as chips, either for a form element that brings its label and value from the step, or
 * for a caller that gives its own text and handlers. The element's variant registers its value as
 * a field and then draws the same chip without handlers.
 */
import type {PropsWithChildren} from 'react'
import {Pressable, View} from 'react-native'
import {type ColorName, createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16XClose} from '~/shared/ui/uikit/icons'
import type {ElementProps} from '../../body/formContext'
import {useField} from '../../state/useField'

/** A tag that the server has put into the step. Without a label it is neither shown nor sent. */
export function Tag({element}: ElementProps) {
  return element.label ? <FixedTag element={element} /> : null
}

/**
 * A component of its own, because a hook cannot be called conditionally: without a label this is
 * not mounted, and `useField` does not run.
 */
function FixedTag({element}: ElementProps) {
  useField(element)
  return <TagChip text={element.label} />
}

interface TagChipProps {
  text?: string | null
  color?: ColorName
  backgroundColor?: ColorName
  onPress?(): void
  onDelete?(): void
}

/**
 * A chip without `onPress` is not accessible as a whole: an accessible parent merges its children
 * into one element, and a screen reader could not reach the delete button.
 */
export function TagChip({text, color = 'g500', backgroundColor = 'g200', onPress, onDelete}: TagChipProps) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <Pressable
      accessible={!!onPress}
      style={[styles.chip, {backgroundColor: colors[backgroundColor]}]}
      onPress={onPress}
    >
      <Typography font="BodyM" color={color} style={styles.text}>
        {text}
      </Typography>
      {onDelete && (
        <Pressable role="button" aria-label={`Убрать: ${text}`} hitSlop={8} onPress={onDelete}>
          <Icon16XClose color={colors[color]} />
        </Pressable>
      )}
    </Pressable>
  )
}

export function TagsList({children}: PropsWithChildren) {
  return <View style={useStyleSheet(styleSheet).list}>{children}</View>
}

/**
 * `flexShrink` makes a long text give way, so the delete icon stays within the chip's `maxWidth`.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[1],
    paddingVertical: 5,
    paddingHorizontal: spaces[2],
    borderRadius: spaces[3],
  },
  text: {flexShrink: 1},
  list: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[3]},
}))
