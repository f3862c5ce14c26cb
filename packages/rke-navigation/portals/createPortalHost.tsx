// biome-ignore-all lint/correctness/noComponentHookFactories: the host is made once, when its module loads.
import {useEffect, useEffectEvent, useRef} from 'react'
import {Pressable, StyleSheet} from 'react-native'
import {useCloseOwnRoute, useRkeRoute} from '../screenHooks'
import {usePortalPayload, usePortals} from './portalContexts'

interface Logger {
  warn(data: {tags: string[]}, message: string): void
}

/** Makes the screen that draws the portal window named by its route. */
export function createPortalHost(logger?: Logger) {
  return function PortalHost() {
    const {name} = useRkeRoute<'portalHost'>().params
    const Window = usePortals().portalList.get(name)
    const payload = usePortalPayload(name)
    const close = useCloseOwnRoute()
    const hasShownWindow = useRef(false)

    const warnIfMissing = useEffectEvent(() => {
      if (!Window) logger?.warn({tags: ['#screen_portal']}, `Failed to find ${name} screenPortal`)
    })
    useEffect(() => warnIfMissing(), [])

    // An empty route would swallow every touch. Another owner of the name gets one turn to register it again.
    useEffect(() => {
      if (Window) hasShownWindow.current = true
      if (Window || !hasShownWindow.current) return
      const timer = setTimeout(close, 0)
      return () => clearTimeout(timer)
    }, [Window, close])

    if (Window) return <Window {...payload} />
    return <Pressable testID="empty_portal_host" style={StyleSheet.absoluteFill} onPress={close} />
  }
}
