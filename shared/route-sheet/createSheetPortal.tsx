// biome-ignore-all lint/correctness/noComponentHookFactories: a portal is made once, when its module loads.
import {createPortal, type PortalName, type PortalPayloads} from '@vandro/rke-navigation'
import {type ReactNode, useCallback, useRef} from 'react'
import type {MicroBottomSheetProps, MicroBottomSheetRef} from '../ui/uikit/components/MicroBottomSheet/types'
import {RouteSheet} from './RouteSheet'

/** What the content of a sheet gets: its portal's properties, and the way to let the sheet slide away. */
export type SheetContentProps<Name extends PortalName> = PortalPayloads[Name] & {close: () => void}

type SheetOptions = Omit<MicroBottomSheetProps, 'ref' | 'children'>

/**
 * Declares a sheet on its own route. Its owner draws the returned component and opens the sheet with `openPortal`.
 * The options may follow the portal's properties: `({onCancel}) => ({type: 'contentHeight', onClosed: onCancel})`.
 */
export function createSheetPortal<Name extends PortalName>(
  name: Name,
  Content: (props: SheetContentProps<Name>) => ReactNode,
  options: SheetOptions | ((payload: PortalPayloads[Name]) => SheetOptions) = {},
) {
  // The signature has checked the content against its portal; JSX can't do so for a name that is still open.
  const AnyContent = Content as (props: object) => ReactNode

  return createPortal(name, function Sheet(payload: PortalPayloads[Name]) {
    const sheet = useRef<MicroBottomSheetRef>(null)
    const close = useCallback(() => sheet.current?.close(), [])
    return (
      <RouteSheet {...(typeof options === 'function' ? options(payload) : options)} ref={sheet}>
        <AnyContent {...{...payload, close}} />
      </RouteSheet>
    )
  })
}
