/*
 * Shows a link that, when pressed, reports its title and then opens its address.
 */
import {openUrl} from '@vandro/rke-navigation/openUrl'
import {StyleSheet, View} from 'react-native'
import {CONSTRAINTS} from '../styles/CONSTRAINTS'
import {GlobalStyles} from '../styles/GlobalStyles'
import {INDENTS} from '../styles/INDENTS'
import {Text} from '../text/Text'
import type {CompoundBlockItem} from './compoundTypes'

interface Props {
  item: CompoundBlockItem
  onLinkClick?: (linkTitle: string) => void
}

export function LinkItem({item: {label, href, linkTitle}, onLinkClick}: Props) {
  function open() {
    // Without an address the press ends here, and `onLinkClick` is not called either.
    if (!href) return
    const title = linkTitle ?? ''
    onLinkClick?.(title)
    // The result is not awaited, so the report above does not depend on whether the address opens.
    void openUrl(href, title)
  }

  return (
    <View style={[styles.box, GlobalStyles.centeredContent]}>
      <Text link onPress={open}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {height: CONSTRAINTS.SMALL_BUTTON_HEIGHT, marginTop: INDENTS.NEW_SMALL_PADDING_HALVED},
})
