import {StyleSheet, View, type ViewProps} from 'react-native'
import {VIEWED_SNIPPET_OPACITY} from '~/shared/ui/uikit-rke/styles/boardLayers'

interface Props extends ViewProps {
  /** The specialist has opened the order. */
  isViewed?: boolean | null
}

export function FadeWhenViewed({isViewed, style, ...rest}: Props) {
  return <View testID="description_view" {...rest} style={isViewed ? [style, styles.faded] : style} />
}

const styles = StyleSheet.create({faded: {opacity: VIEWED_SNIPPET_OPACITY}})
