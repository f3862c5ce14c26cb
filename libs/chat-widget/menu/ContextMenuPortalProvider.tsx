import {PortalHost} from '@gorhom/portal'
import type {PropsWithChildren} from 'react'

export const PORTAL_HOST_NAME = 'chat-widget-rn'

/**
 * Where the long-press menus of all chats are drawn, above the screens. It is mounted at the start of the app, so it
 * brings nothing of the chat along: it counts on the app's gesture root and portal provider.
 */
export function ContextMenuPortalProvider({children}: PropsWithChildren) {
  return (
    <>
      {children}
      <PortalHost name={PORTAL_HOST_NAME} />
    </>
  )
}
