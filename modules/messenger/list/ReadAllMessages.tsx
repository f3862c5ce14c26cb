import {StyleSheet} from 'react-native'
import {showAlert, TOKENS} from '~/shared/ui/uikit'
import {Icon24MessageCheck} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {usereadUserMessagesMutation} from './list.generated'

// The counts change only when the socket tells so. A failure goes to the app's handler of rejections.
const askToReadAll = () =>
  showAlert({
    title: 'Отметить все чаты прочитанными?',
    cancelButtonText: 'Нет',
    positiveButtonText: 'Да',
    onPressPositiveButton: usereadUserMessagesMutation.fetcher({}),
  })

export function ReadAllMessages() {
  return (
    <NativeTouchable accessibilityLabel="Прочитать все" style={styles.button} onPress={askToReadAll}>
      <Icon24MessageCheck color={TOKENS.colors.g500} />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({button: {padding: 8, marginRight: 8}})
