import {createContext, type PropsWithChildren, useContext} from 'react'

/** What carries a control's presses: the toolkit's pressable, or a tap recogniser on the UI thread. */
export type GestureType = 'native' | 'gesture'

const GestureTypeContext = createContext<GestureType>('native')

export function GestureTypeProvider({value, children}: PropsWithChildren<{value: GestureType}>) {
  return <GestureTypeContext value={value}>{children}</GestureTypeContext>
}

export const useGestureType = () => useContext(GestureTypeContext)
