import {useEffect} from 'react'
import {statusBar} from '~/platform/statusBar'
import type {StatusBarStyle} from '~/platform/statusBar/contract'

/** Lays a style over the status bar while the component is shown. */
export function useStatusBarStyle(
  {barStyle, backgroundColor, translucent, animated}: StatusBarStyle,
  enabled = true,
) {
  // Depends on the fields: a record written in place is new at every drawing, and would be laid over newer entries.
  useEffect(() => {
    if (!enabled) return
    const entry = statusBar.push({barStyle, backgroundColor, translucent, animated})
    return () => entry.pop()
  }, [barStyle, backgroundColor, translucent, animated, enabled])
}
