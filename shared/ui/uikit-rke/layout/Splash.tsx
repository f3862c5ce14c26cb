import {Image, StyleSheet, View} from 'react-native'
import {screen} from '~/platform/screen'
import {COLORS} from '../colors/COLORS'
import {INDENTS} from '../styles/INDENTS'
import {Text} from '../text/Text'

// Not through the table of pictures, which the first script does without.
const splashLogo: number = require('../pictures/images/splashLogo.png')

/** Covers the screen while the app starts or updates itself. Needs no provider above it. */
export function Splash({text}: {text?: string}) {
  return (
    <View testID="splash" style={[StyleSheet.absoluteFill, styles.screen]}>
      <View style={styles.logo}>
        <Image source={splashLogo} />
      </View>
      <View style={{paddingBottom: screen.initialInsets().bottom || INDENTS.SMALL_PADDING}}>
        {!!text && <Text style={styles.text}>{text}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {backgroundColor: 'white'},
  logo: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  text: {color: COLORS.g450, textAlign: 'center'},
})
