import {useTheme} from '../../theme/useTheme'
import {type ButtonVariant, getStyleByVariant} from './getStyleByVariant'

/** The colour in which to tint an icon that is handed to a button. */
export function useButtonIconColor(variant?: ButtonVariant) {
  return useTheme().colors[getStyleByVariant(variant).textColor]
}
