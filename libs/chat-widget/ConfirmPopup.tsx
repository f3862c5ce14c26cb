import {useSetAtom} from 'jotai'
import {useCallback, useEffect, useRef, useState} from 'react'
import {Button, ButtonsGroup, Popup} from '~/shared/ui/uikit'
import {confirmAtOnce, handlersAtom, useHandlers} from './options/handlers'
import type {ConfirmAction, ConfirmRequest} from './options/types'

const DEFAULT_ACTIONS: ConfirmAction[] = [
  {label: 'Нет', value: false, variant: 'secondary'},
  {label: 'Да', value: true, variant: 'primaryDark'},
]

/** Asks the chat's questions for a host that has no dialog of its own. */
export function ConfirmPopup({insetsBottom}: {insetsBottom?: number}) {
  const {callConfirmDialog: installed} = useHandlers()
  const updateHandlers = useSetAtom(handlersAtom)
  const [request, setRequest] = useState<ConfirmRequest>()
  const resolve = useRef<(value: boolean) => void>(undefined)

  const ask = useCallback((next: ConfirmRequest) => {
    resolve.current?.(false)
    setRequest(next)
    return new Promise<boolean>(answer => {
      resolve.current = answer
    })
  }, [])

  function answer(value: boolean) {
    resolve.current?.(value)
    setRequest(undefined)
  }

  // New handlers of the host put back the dialog that confirms at once, so this one has to return each time.
  // Not a layout effect, which would run before the first writing of the handlers.
  useEffect(() => {
    if (installed !== ask) updateHandlers({callConfirmDialog: ask})
  }, [installed, ask, updateHandlers])

  useEffect(
    () => () => {
      resolve.current?.(false)
      // When it goes because the host has brought a dialog, that one is installed already.
      updateHandlers(handlers =>
        handlers.callConfirmDialog === ask ? {...handlers, callConfirmDialog: confirmAtOnce} : handlers,
      )
    },
    [ask, updateHandlers],
  )

  if (!request) return null
  const {title, message, actions = DEFAULT_ACTIONS} = request
  const buttons = actions.length > 0 && (
    <ButtonsGroup>
      {actions.map(({label, value, variant}) => (
        <Button
          key={label}
          variant={variant}
          testID={`confirm_dialog_${value ? 'yes' : 'no'}`}
          onPress={() => answer(value)}
        >
          {label}
        </Button>
      ))}
    </ButtonsGroup>
  )
  return (
    <Popup
      visible
      fullScreen
      testID="confirm_dialog"
      title={title}
      subtitle={message}
      buttons={buttons}
      insetsBottom={insetsBottom}
      onClose={() => answer(false)}
    />
  )
}
