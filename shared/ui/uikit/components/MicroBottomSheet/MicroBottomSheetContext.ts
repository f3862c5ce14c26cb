import {createContext, use} from 'react'
import type {useSheet} from './useSheet'

/** What a sheet shows may draw with all of it, so it holds more than the sheet itself reads. */
export const MicroBottomSheetContext = createContext<ReturnType<typeof useSheet>['context'] | null>(null)

export function useMicroBottomSheetContext() {
  const sheet = use(MicroBottomSheetContext)
  if (!sheet) throw new Error('Undefined MicroBottomSheetContext.Provider')
  return sheet
}
