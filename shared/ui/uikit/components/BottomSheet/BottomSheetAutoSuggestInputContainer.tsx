// No screen reaches this, only the gallery.
import {memo} from 'react'
import {StyleSheet, type ViewProps} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle} from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import {DefaultAutoSuggestInputContainer} from '../AutoSuggest/DefaultAutoSuggestInputContainer'

interface Props extends ViewProps {
  isListScrolled: SharedValue<boolean>
}

/** Has a line under it while the list is scrolled. Its spacing is fixed: a `style` is not applied. */
export const BottomSheetAutoSuggestInputContainer = memo(({isListScrolled, ...viewProps}: Props) => {
  const lineColor = useTheme().colors.backgroundSecondary
  const line = useAnimatedStyle(() => ({borderColor: isListScrolled.value ? lineColor : 'transparent'}))
  return (
    <Animated.View style={[styles.underlined, line]}>
      <DefaultAutoSuggestInputContainer {...viewProps} style={undefined} />
    </Animated.View>
  )
})

const styles = StyleSheet.create({underlined: {borderBottomWidth: 1}})
