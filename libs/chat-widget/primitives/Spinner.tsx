/*
 * Draws the kit's spinner as a square, in a colour that is named by its key in the theme.
 */
import {type ColorName, Spinner as KitSpinner, type SpinnerProps, useTheme} from '~/shared/ui/uikit'

interface Props extends Omit<SpinnerProps, 'color'> {
  size?: number
  color?: ColorName
}

export function Spinner({size = 32, color = 'g500', ...props}: Props) {
  const {colors} = useTheme()
  // The rest comes last, so a width or height among it wins over the size.
  return <KitSpinner width={size} height={size} color={colors[color]} {...props} />
}
