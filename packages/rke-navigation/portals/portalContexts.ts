/*
 * Defines the two contexts through which portal owners and the screen that draws their windows
 * meet. The registry must be provided, or `usePortals` throws; payloads default to an empty map,
 * so an unknown name gives undefined.
 */
import {type ComponentType, createContext, useContext} from 'react'

export type PortalComponent = ComponentType<object>

export interface Portals {
  portalList: ReadonlyMap<string, PortalComponent>
  /** Gives the function that unregisters the name. */
  registerPortal(name: string, component: PortalComponent): () => void
  registerPortalPayload(name: string, payload: object): void
}

export const PortalsContext = createContext<Portals | null>(null)

export const PortalPayloadContext = createContext<ReadonlyMap<string, object>>(new Map())

export function usePortals() {
  const portals = useContext(PortalsContext)
  if (!portals) throw 'PortalsContext is not provided'
  return portals
}

export const usePortalPayload = (name: string) => useContext(PortalPayloadContext).get(name)
