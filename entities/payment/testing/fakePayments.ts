import {configureStore} from '@reduxjs/toolkit'
import {shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {AppDispatch, RootState} from '@vandro/ke-common/store/types'
import {interfaceData} from '~/entities/interface-data'
import {alert} from '~/platform/alert'
import type {PaymentMethodRecord} from '../paymentRecords'

export const fakeMethod = (type: string, fields?: Partial<PaymentMethodRecord>): PaymentMethodRecord => ({
  type,
  displayName: type,
  payInfo: `by ${type}`,
  currencyCode: 'RUB',
  ...fields,
})

/** An action store with the keys that payments use. */
export function paymentStore() {
  const store = configureStore({
    reducer: {shutters: shuttersReducers, interfaceData},
    middleware: getDefaults => getDefaults({serializableCheck: false}),
  })
  return {store, dispatch: store.dispatch as AppDispatch, getState: store.getState as () => RootState}
}

/** Takes the place of the system's dialogs. */
export function watchAlerts() {
  const show = jest.spyOn(alert, 'show').mockReturnValue()
  const shown = () => show.mock.calls.map(([content]) => content)
  const press = (position: number) => () => shown().at(-1)?.buttons?.at(position)?.onPress?.()
  return {shown, pressCancel: press(0), pressRetry: press(-1)}
}
