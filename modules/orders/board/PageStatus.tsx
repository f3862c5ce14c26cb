/*
 * Draws a spinner while the awaited page loads and, once that has failed, a message with a button
 * that calls the page's own retry.
 */
import {ActivityIndicator, StyleSheet, Text, View} from 'react-native'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {light} from '~/shared/ui/uikit/tokens/colors'
import type {AwaitedPage} from './useBoard'

/** Stands where the orders of a page will be. */
export function PageStatus({page}: {page: AwaitedPage}) {
  return (
    <View style={styles.panel}>
      {page.status === 'loading' ? (
        <ActivityIndicator color={light.textPrimary} />
      ) : (
        <>
          <Text style={styles.text}>Не получилось загрузить заказы</Text>
          <Button onPress={page.retry}>Ещё раз</Button>
        </>
      )}
    </View>
  )
}

/**
 * It grows into free room, but flexGrow alone never squeezes it below its content, as flex: 1
 * could.
 */
const styles = StyleSheet.create({
  panel: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24},
  text: {fontSize: 17, lineHeight: 24, color: light.textPrimary},
})
