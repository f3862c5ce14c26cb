/*
 * Settles how much room the chat leaves at the top and bottom of the screen, and hands that pair
 * to whatever is drawn inside the provider. The hook reads the pair and works only beneath the
 * provider.
 */
import {createContext, type PropsWithChildren, use, useMemo} from 'react'
import {useInsets} from '~/platform/screen'

export interface SafeInsetProps {
  safeInsetTop?: number
  safeInsetBottom?: number
}

const ChatSafeAreaContext = createContext<{top: number; bottom: number} | undefined>(undefined)

/** A host that names one inset answers for both; otherwise they are the phone's. */
export function ChatSafeAreaContextProvider({
  safeInsetTop,
  safeInsetBottom,
  children,
}: PropsWithChildren<SafeInsetProps>) {
  const device = useInsets()
  const isGiven = safeInsetTop !== undefined || safeInsetBottom !== undefined
  // The inset that isn't named becomes 0 and not the phone's: a host that gives only a top of 20
  // gets {top: 20, bottom: 0}, even on a phone with a bottom inset of 34.
  const top = isGiven ? (safeInsetTop ?? 0) : device.top
  const bottom = isGiven ? (safeInsetBottom ?? 0) : device.bottom
  // The same object is kept while both numbers stay the same, so a render of the provider alone
  // doesn't render its readers again.
  const safeArea = useMemo(() => ({top, bottom}), [top, bottom])
  return <ChatSafeAreaContext value={safeArea}>{children}</ChatSafeAreaContext>
}

export function useChatSafeAreaContext() {
  const safeArea = use(ChatSafeAreaContext)
  // Insets of zero are still an object and pass; only a missing provider ends here.
  if (!safeArea) throw new Error('Undefined ChatSafeAreaContext.Provider')
  return safeArea
}
