import {Portal} from '@gorhom/portal'
import {type ComponentProps, Fragment, useId} from 'react'

/** The host draws its portals as a list without keys: when a lower one goes, the upper would take over its state. */
export function KeyedPortal({children, ...props}: ComponentProps<typeof Portal>) {
  const key = useId()
  return (
    <Portal {...props}>
      <Fragment key={key}>{children}</Fragment>
    </Portal>
  )
}
