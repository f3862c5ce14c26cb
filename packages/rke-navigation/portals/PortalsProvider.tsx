/*
 * Keeps the registered windows and their payloads in two maps, each under the portal's name. They
 * go out through separate contexts, so a new payload redraws the readers of payloads but not those
 * that just use the registry.
 */
import {type PropsWithChildren, useCallback, useMemo, useState} from 'react'
import {type PortalComponent, PortalPayloadContext, PortalsContext} from './portalContexts'

export function PortalsProvider({children}: PropsWithChildren) {
  const [portalList, setPortalList] = useState(new Map<string, PortalComponent>())
  const [payloads, setPayloads] = useState(new Map<string, object>())

  // Maps are copied, as React ignores a state that is the same object. The returned function
  // deletes by name, whoever set it last, so a remaining owner has to register again.
  const registerPortal = useCallback((name: string, component: PortalComponent) => {
    setPortalList(list => new Map(list).set(name, component))
    return () => {
      setPortalList(list => without(list, name))
      setPayloads(all => without(all, name))
    }
  }, [])

  const registerPortalPayload = useCallback((name: string, payload: object) => {
    setPayloads(all => new Map(all).set(name, payload))
  }, [])

  const portals = useMemo(
    () => ({portalList, registerPortal, registerPortalPayload}),
    [portalList, registerPortal, registerPortalPayload],
  )

  return (
    <PortalsContext value={portals}>
      <PortalPayloadContext value={payloads}>{children}</PortalPayloadContext>
    </PortalsContext>
  )
}

function without<Value>(map: Map<string, Value>, name: string) {
  const copy = new Map(map)
  copy.delete(name)
  return copy
}
