import {StyleSheet} from 'react-native'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import type {SizedIcon} from '../../icons/drawIcon'

/** The icon before the title of a row: `<MenuItemIcon as={Icon24Camera} />`. */
export function MenuItemIcon({as: Icon}: {as: SizedIcon}) {
  return <Icon color={Tokens.color.g500} style={styles.icon} />
}

const styles = StyleSheet.create({icon: {margin: INDENTS.NEW_PADDING_HALVED}})
