import {StyleSheet, View} from 'react-native'
import {TOKENS} from '../tokens/TOKENS'
import {useWindowInsets} from './useWindowInsets'

/** Paints the area behind Android's three-button bar, so that content doesn't show through it. */
export function NavigationBarPlaceholder() {
  const {state, bottom} = useWindowInsets()
  if (state !== 'androidNavigationBar') return null
  return <View style={[styles.bar, {height: bottom}]} />
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    zIndex: 1,
    backgroundColor: TOKENS.colors.backgroundPrimary,
  },
})
