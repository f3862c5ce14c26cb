import {StyleSheet, Text, View} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'

export function SignedOutScreen() {
  return (
    <View style={styles.screen}>
      <Text style={styles.text}>
        Чтобы увидеть заказы, откройте адрес, который напечатала команда npm start
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, justifyContent: 'center', padding: 24, backgroundColor: light.backgroundPrimary},
  text: {fontSize: 17, lineHeight: 24, textAlign: 'center', color: light.textPrimary},
})
