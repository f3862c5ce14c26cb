import {StyleSheet, type ViewStyle} from 'react-native'
import {VIEWED_SNIPPET_OPACITY} from '~/shared/ui/uikit-rke/styles/boardLayers'

/** A part of the card that fades once the specialist has opened the order. */
export const fadedWhen = (isViewed: boolean | null | undefined, style: ViewStyle) =>
  isViewed ? [style, styles.faded] : style

const styles = StyleSheet.create({faded: {opacity: VIEWED_SNIPPET_OPACITY}})
