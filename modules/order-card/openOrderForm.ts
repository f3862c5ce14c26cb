import {type FormCloseResult, setKeForm} from '@vandro/ke-common/store/shutters'
import {NAVIGATION} from '@vandro/rke-navigation'

/** The action that opens a server form over the card. However it closes, the forms' host reloads the order `refId`. */
export const openOrderForm = (
  type: string | undefined,
  refId: string | undefined,
  onSubmitted?: () => void,
) =>
  setKeForm({
    type,
    refId,
    fromPage: NAVIGATION.OrderDetails,
    onCloseCallback: ({status}: FormCloseResult) => {
      if (status === 'SUBMITTED') onSubmitted?.()
    },
  })
