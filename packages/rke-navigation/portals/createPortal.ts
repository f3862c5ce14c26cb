// biome-ignore-all lint/correctness/noComponentHookFactories: a portal is made once, when its module loads.
import {NavigationContext} from '@react-navigation/native'
import {type ComponentType, memo, use, useEffect, useRef, useState} from 'react'
import type {PortalName, PortalPayloads} from '../routeParams'
import {type PortalComponent, usePortals} from './portalContexts'

/**
 * Declares a window that is shown above the whole navigation. Its owner draws the returned component, which shows
 * nothing, with the window's properties, and opens the window with `openPortal`.
 */
export function createPortal<Name extends PortalName>(
  name: Name,
  component: ComponentType<PortalPayloads[Name]>,
) {
  // The registry holds windows of all kinds; each is drawn only with the payload of its own name.
  // Without `memo`, a window that owns portals would be drawn again by their payloads, and give them new ones, for ever.
  const window = memo(component as PortalComponent)

  return memo(function Portal(props: PortalPayloads[Name]) {
    const {portalList, registerPortal, registerPortalPayload} = usePortals()
    const isRegistered = portalList.has(name)
    const wasRegistered = useRef(false)
    const waits = useWaitForName(isRegistered)

    useEffect(() => (waits ? undefined : registerPortal(name, window)), [waits, registerPortal])
    useEffect(() => {
      if (!waits) registerPortalPayload(name, props)
    }, [waits, registerPortalPayload, props])

    // Screens stack, and each may own a window of this name: the upper one takes the name with it when it closes.
    useEffect(() => {
      if (wasRegistered.current && !isRegistered) {
        registerPortal(name, window)
        registerPortalPayload(name, props)
      }
      wasRegistered.current = isRegistered
    })

    return null
  })
}

/**
 * An owner that appears on a covered screen waits until that screen is in front or the name is free. Otherwise a card
 * that has loaded beneath another order's chat would give its own order to the window that the chat opens.
 */
function useWaitForName(isTaken: boolean) {
  const navigation = use(NavigationContext)
  const [waits, setWaits] = useState(() => isTaken && navigation?.isFocused() === false)
  if (waits && !isTaken) setWaits(false)
  useEffect(
    () => (waits ? navigation?.addListener('focus', () => setWaits(false)) : undefined),
    [waits, navigation],
  )
  return waits
}
