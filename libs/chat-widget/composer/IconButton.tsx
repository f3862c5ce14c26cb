/*
 * Draws an icon as a button of the composer, either the kit's filled one or a plain touchable.
 */
import {StyleSheet} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Button, type ColorName, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'

interface Props {
  iconName: string
  iconColor?: ColorName
  /**
   * Picks a different component, so a change of it mounts the button anew.
   */
  filled?: boolean
  'aria-label': string
  testID: string
  onPress?(): void
}

const HIT_SLOP = {left: 8, right: 8}

/**
 * The default colour reads filled, which must therefore stand before iconColor in this list.
 */
export function IconButton({iconName, filled, iconColor = filled ? 'g100' : 'g500', ...props}: Props) {
  const icon = <Icon name={iconName} size={24} color={useTheme().colors[iconColor]} />
  // Short messages may follow one another faster than the kit's buttons allow.
  return filled ? (
    <Button {...props} size="s" variant="primaryDark" iconOnly throttleTime={100} hitSlop={HIT_SLOP}>
      {icon}
    </Button>
  ) : (
    <TouchableOpacity {...props} role="button" activeOpacity={0.6} hitSlop={HIT_SLOP} style={styles.plain}>
      {icon}
    </TouchableOpacity>
  )
}

/**
 * Makes the touchable 8 + 24 + 8 = 40 high, as HIT_SLOP widens the sides only.
 */
const styles = StyleSheet.create({plain: {paddingVertical: 8}})
