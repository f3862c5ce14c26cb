import type {ComponentType} from 'react'
import type {ViewProps} from 'react-native'

/** Android: a dialog with a calendar, there as long as the element is. An iPhone: a calendar within the screen. */
export type DatePicker = ComponentType<DatePickerProps>

export interface DatePickerProps extends ViewProps {
  value: Date
  /** Nothing before this day can be chosen. */
  minimumDate: Date
  /** Without a date, the specialist has closed the dialog. */
  onChange(date?: Date): void
}
