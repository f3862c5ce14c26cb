/*
 * Offers the steps of an update as buttons that follow the state from useUpdates. Check and
 * download both go through `run`, which reports to onMessage, while the restart bypasses it and
 * drops its own error.
 */
import {useWriteOnce} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {StyleSheet} from 'react-native'
import {updates} from '~/platform/updates'
import {useUpdates} from '~/platform/updates/useUpdates'
import {useTheme} from '~/shared/ui/uikit'
import {AnimatedDots, INDENTS, NativeButton} from '~/shared/ui/uikit-rke'

const FAILED = 'Что-то пошло не так. Повторите попытку позднее'
/**
 * Keyed by what updates.check() resolves to. An update that is available leaves the message empty;
 * the download button is what tells of it.
 */
const AFTER_CHECK = {available: '', none: 'У вас установлена актуальная версия приложения', refused: FAILED}

const check = async () => AFTER_CHECK[await updates.check()]

/**
 * A fetch that succeeds but brings nothing new gives the same text as one that rejects.
 */
const download = async () =>
  (await updates.fetch()).isNew ? 'Обновление установлено, перезагрузите приложение' : FAILED

/** The steps of an update by hand. `onMessage` gets an empty text when one begins, and then its outcome. */
export function UpdateButtons({onMessage}: {onMessage(text: string): void}) {
  const {isChecking, isDownloading, isPending, available} = useUpdates()
  // The panel has the colour of a secondary button.
  const look = {secondary: true, bold: true, buttonStyle: {backgroundColor: useTheme().colors.g100}}
  const isBusy = isChecking || isDownloading

  // A rejected step ends in onMessage as well, so the promise handed to useWriteOnce does not
  // reject because of the step.
  const [run] = useWriteOnce((step: () => Promise<string>) => {
    onMessage('')
    return step().then(onMessage, () => onMessage(FAILED))
  })

  return (
    <>
      {!isBusy && !isPending && (
        <NativeButton {...look} text="Проверить наличие обновлений" onPress={() => run(check)} />
      )}
      {available && !isPending && (
        <NativeButton {...look} text="Скачать обновление" onPress={() => run(download)} />
      )}
      {isPending && (
        <NativeButton
          {...look}
          text="Перезагрузить приложение"
          onPress={() => updates.reload().catch(noop)}
        />
      )}
      {isBusy && <AnimatedDots size="large" testID="update_in_progress" style={styles.dots} />}
    </>
  )
}

const styles = StyleSheet.create({dots: {alignSelf: 'center', padding: INDENTS.NEW_PADDING}})
