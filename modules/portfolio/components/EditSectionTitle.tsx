/*
 * Draws a section's title with a small icon button at the far end of the row. The row and the icon
 * share one handler, so a press on either does the same, and `hasEditButton` switches both off
 * together.
 */
import {Pressable, StyleSheet} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Typography, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'

/**
 * Added on each side of the 16-point icon, so it takes touches over 48 by 48 points.
 */
const ICON_HIT_SLOP = 16

interface Props {
  title: string
  onPress(): void
  /** A pencil in place of the plus. */
  hasItems?: boolean
  hasEditButton?: boolean
  /**
   * Only recolours the icon, so it has no effect without the edit button.
   */
  hasError?: boolean
}

/** The title of one of the photo editor's sections. */
export function EditSectionTitle({title, onPress, hasItems, hasEditButton = true, hasError}: Props) {
  const {colors, fonts} = useTheme()
  return (
    <Pressable style={styles.row} disabled={!hasEditButton} onPress={onPress}>
      <Typography font="inherit" style={fonts.titleL}>
        {title}
      </Typography>
      {hasEditButton && (
        <TouchableOpacity
          testID="edit_section_button"
          accessibilityLabel={title}
          hitSlop={ICON_HIT_SLOP}
          onPress={onPress}
        >
          <Icon
            name={hasItems ? 'pencilSolid' : 'plus'}
            size={16}
            color={hasError ? colors.accentRed : colors.controlPrimary}
          />
        </TouchableOpacity>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 8},
})
