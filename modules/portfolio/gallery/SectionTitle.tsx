/*
 * Renders a string as a bold heading; the side margins sit on the text, the vertical padding on
 * the box around it.
 */
import {StyleSheet, View} from 'react-native'
import {Text} from '~/shared/ui/uikit-rke'

/** The large heading above a grid of photos. */
export const GallerySectionTitle = ({children}: {children: string}) => (
  <View style={styles.container}>
    <Text bold style={styles.title}>
      {children}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  container: {paddingVertical: 16},
  title: {marginTop: 16, marginHorizontal: 24, fontSize: 30, lineHeight: 42},
})
