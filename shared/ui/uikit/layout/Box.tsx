/*
 * Draws a section as an optional title row above a rounded card that holds the children. The title
 * and the card take separate press handlers, and the title's handler also decides whether an icon
 * stands at the end of its row. The measures come from a style sheet that follows the theme's
 * breakpoint.
 */
import type {ComponentType, PropsWithChildren} from 'react'
import {View} from 'react-native'
import {OptionalTouchable} from '~/shared/ui/uikit-rke/touchables/OptionalTouchable'
import {Typography} from '../components/Typography/Typography'
import {Icon24ChevronRight} from '../icons'
import {createStyleSheet} from '../theme/createStyleSheet'
import {useStyleSheet} from '../theme/useStyleSheet'
import {TOKENS} from '../tokens/TOKENS'

export interface BoxProps extends PropsWithChildren {
  /**
   * Without a title, or with an empty one, the whole row is left out, and the unit, the icon and
   * the title's press go with it.
   */
  title?: string
  /** Follows the title in a paler colour: a count, a unit. */
  unit?: string | number
  /**
   * Given to the row and again to the button around the icon, so both answer in the same way.
   */
  onTitlePress?(): void
  /** Drawn only with `onTitlePress`. */
  titleIcon?: ComponentType<{color: string}>
  /**
   * Takes presses on the card only; the title row lies outside it.
   */
  onBodyPress?(): void
  containerTestID?: string
  /**
   * Set on the title row, not on the button around the icon.
   */
  titleTestID?: string
}

/** A section of a page: a title over a white card. */
export function Box({
  title,
  unit,
  onTitlePress,
  titleIcon: TitleIcon = Icon24ChevronRight,
  onBodyPress,
  containerTestID,
  titleTestID,
  children,
}: BoxProps) {
  // `styleSheet` is declared further down, which works because it is read only when the component
  // is drawn.
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID={containerTestID} style={styles.box}>
      {!!title && (
        <OptionalTouchable testID={titleTestID} style={styles.titleRow} onPress={onTitlePress}>
          <View style={styles.texts}>
            <Typography font="HeadingS" color="g500" disableAdaptive style={styles.title}>
              {title}
            </Typography>
            {unit !== undefined && (
              <Typography font="HeadingS" color="g450" disableAdaptive style={styles.unit}>
                {unit}
              </Typography>
            )}
          </View>
          {onTitlePress && (
            <OptionalTouchable style={styles.titleButton} onPress={onTitlePress}>
              <TitleIcon color={TOKENS.colors.g500} />
            </OptionalTouchable>
          )}
        </OptionalTouchable>
      )}
      <OptionalTouchable style={styles.body} onPress={onBodyPress}>
        {children}
      </OptionalTouchable>
    </View>
  )
}

/**
 * On breakpoint `s` the sides get narrower. The title's left margin stays 8 more than the card's
 * inner padding, 16 against 8 or 24 against 16, so change the two together. In the row the title
 * shrinks and the unit doesn't, so a long title gives way and the count stays whole. A unit of 0
 * is drawn too, since only undefined hides it.
 */
const styleSheet = createStyleSheet(({currentBreakpoint}) => ({
  box: {width: '100%', marginTop: 8},
  titleRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 24,
    marginRight: 20,
    marginBottom: 16,
    marginLeft: currentBreakpoint === 's' ? 16 : 24,
  },
  texts: {flexDirection: 'row', flexShrink: 1},
  title: {flexGrow: 1, flexShrink: 1},
  unit: {marginLeft: 8, flexShrink: 0},
  titleButton: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  body: {
    width: '100%',
    borderRadius: 20,
    backgroundColor: 'white',
    paddingVertical: 16,
    paddingHorizontal: currentBreakpoint === 's' ? 8 : 16,
  },
}))
