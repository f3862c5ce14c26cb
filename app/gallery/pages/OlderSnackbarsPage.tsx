/*
 * Shows snackbars drawn in place, ones with a countdown, and one that appears on demand. The
 * buttons drive the last two kinds through refs, calling start or show on a handle instead of
 * changing a prop, so the page holds no state of its own.
 */
import {noop} from '@vandro/utils'
import {useRef} from 'react'
import {
  CountdownSnackbar,
  type CountdownSnackbarHandle,
  NativeButton,
  type ShowHideHandle,
  Snackbar,
  TimeoutSnackbar,
} from '~/shared/ui/uikit-rke'
import {Specimen} from '../Specimen'

export default function OlderSnackbarsPage() {
  // Null until the snackbar mounts, hence the optional call in the button. Just the first
  // countdown gets this ref, so the button doesn't touch the 60-second one.
  const countdown = useRef<CountdownSnackbarHandle>(null)
  const timeout = useRef<ShowHideHandle>(null)
  return (
    <>
      <Specimen title="Snackbar">
        <Snackbar title="Настройки сохранены" showSuccessIcon />
        <Snackbar title="Не удалось сохранить настройки" actionTitle="Повторить" onActionPress={noop} />
        <Snackbar title="Пробуем ещё раз" actionTitle="Повторить" onActionPress={noop} isLoading />
      </Specimen>
      <Specimen title="CountdownSnackbar">
        <CountdownSnackbar ref={countdown} title="Заказ скрыт" actionTitle="Вернуть" displayTimeSec={9} />
        <CountdownSnackbar title="Без таймера" displayTimer={false} displayTimeSec={60} />
        <NativeButton text="Считать заново" secondary onPress={() => countdown.current?.start()} />
      </Specimen>
      <Specimen title="TimeoutSnackbar">
        <NativeButton text="Показать" secondary onPress={() => timeout.current?.show()} />
        <TimeoutSnackbar ref={timeout} title="Скопировано" showSuccessIcon />
      </Specimen>
    </>
  )
}
