import {StyleSheet, View} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {Loader} from '../Loader/Loader'
import {type ButtonVariant, getStyleByVariant} from './getStyleByVariant'

/** Lies over the label instead of replacing it, so that the button keeps its width. */
export function LoadingCover({variant}: {variant: ButtonVariant}) {
  const {colors} = useTheme()
  const {backgroundColor, textColor} = getStyleByVariant(variant)
  return (
    <View
      testID="uiButtonLoader"
      style={[StyleSheet.absoluteFill, styles.cover, {backgroundColor: colors[backgroundColor]}]}
    >
      <Loader color={textColor} />
    </View>
  )
}

const styles = StyleSheet.create({cover: {alignItems: 'center', justifyContent: 'center'}})
