import {StyleSheet, View, type ViewProps} from 'react-native'
import {useTheme} from '../theme/useTheme'
import {InsetsTaken} from './InsetsTaken'

/** Lies over a screen, between the phone's bars, and lets touches through: what floats is placed in it. */
export function FreeArea({style, children, ...rest}: ViewProps) {
  const {top, bottom} = useTheme().insets
  return (
    <View {...rest} style={[styles.area, {top, bottom}, style]}>
      <InsetsTaken top bottom>
        {children}
      </InsetsTaken>
    </View>
  )
}

const styles = StyleSheet.create({
  area: {position: 'absolute', left: 0, right: 0, pointerEvents: 'box-none'},
})
