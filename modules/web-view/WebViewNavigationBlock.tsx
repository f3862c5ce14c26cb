import {StyleSheet, View} from 'react-native'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {NavButton} from './NavButton'

interface Props {
  canGoBack: boolean
  onGoBackPress(): void
  canGoForward: boolean
  onGoForwardPress(): void
}

/** The bar under a page that moves through its history. */
export function WebViewNavigationBlock({canGoBack, onGoBackPress, canGoForward, onGoForwardPress}: Props) {
  return (
    <BottomFrame style={styles.bar}>
      <View style={styles.buttons}>
        <NavButton type="back" isActive={canGoBack} onPress={onGoBackPress} />
        <NavButton type="forward" isActive={canGoForward} onPress={onGoForwardPress} />
      </View>
    </BottomFrame>
  )
}

const styles = StyleSheet.create({
  bar: {backgroundColor: COLORS.g200, boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.12)'},
  buttons: {
    width: '35%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
})
