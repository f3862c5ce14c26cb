import SystemPicker from '@react-native-community/datetimepicker'
import {useCallback, useRef} from 'react'
import {os} from '../os'
import type {DatePicker as Contract} from './contract'

const look = os.select({
  android: {display: 'calendar'} as const,
  ios: {display: 'inline', locale: 'ru'} as const,
})

export const DatePicker: Contract = ({onChange, ...rest}) => {
  const latestOnChange = useRef(onChange)
  latestOnChange.current = onChange
  // Android opens its dialog anew for every other function.
  const onValueChange = useCallback((_event: unknown, date: Date) => latestOnChange.current(date), [])
  const onDismiss = useCallback(() => latestOnChange.current(), [])
  return <SystemPicker {...rest} {...look} mode="date" onValueChange={onValueChange} onDismiss={onDismiss} />
}
