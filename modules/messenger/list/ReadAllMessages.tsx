/*
 * Shows a button that, after a confirmation in an alert, sends the request to mark the chats as
 * read.
 */
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {StyleSheet} from 'react-native'
import {showAlert, TOKENS} from '~/shared/ui/uikit'
import {Icon24MessageCheck} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {usereadUserMessagesMutation} from './list.generated'

export function ReadAllMessages() {
  // The counts change only when the socket tells so.
  const [readAll] = useRetriedSave(usereadUserMessagesMutation.fetcher({}), undefined)
  // A press only asks. The mutation hangs on the positive button, so refusing sends nothing.
  const ask = () =>
    showAlert({
      title: 'Отметить все чаты прочитанными?',
      cancelButtonText: 'Нет',
      positiveButtonText: 'Да',
      // The wrapper calls `readAll` without arguments, whatever the alert may pass to its handler.
      onPressPositiveButton: () => readAll(),
    })
  return (
    <NativeTouchable accessibilityLabel="Прочитать все" style={styles.button} onPress={ask}>
      <Icon24MessageCheck color={TOKENS.colors.g500} />
    </NativeTouchable>
  )
}

const styles = StyleSheet.create({button: {padding: 8, marginRight: 8}})
