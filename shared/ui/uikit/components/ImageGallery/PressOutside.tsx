import {Pressable, StyleSheet} from 'react-native'

interface PressOutsideProps {
  top: number
  height: number
  onPress: () => void
}

/** Lies over the photo while something is unfolded, and takes the press that folds it again. */
export function PressOutside({top, height, onPress}: PressOutsideProps) {
  return <Pressable accessible={false} style={[styles.area, {top, height}]} onPress={onPress} />
}

const styles = StyleSheet.create({
  // On Android gestures go through a view without a background, or with a wholly transparent one: the photo
  // would take the same tap and hide header and footer.
  area: {position: 'absolute', width: '100%', backgroundColor: '#00000001'},
})
