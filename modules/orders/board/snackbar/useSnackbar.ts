import {useCallback, useRef, useState} from 'react'
import type {CountdownSnackbarHandle} from '~/shared/ui/uikit-rke/snackbars/CountdownSnackbar'

/** Also the time in which a hidden order can be brought back. */
export const SNACKBAR_SHOWING_TIME_SEC = 5

interface SnackbarOptions {
  text?: string
  displayTimer?: boolean
  /** The undo. Without it the snackbar offers no action. */
  onSnackbarActionPressed?(): void
}

export interface SnackbarConfig extends SnackbarOptions {
  isSnackbarOpened: boolean
}

export type Snackbar = ReturnType<typeof useSnackbar>

const CLOSED: SnackbarConfig = {isSnackbarOpened: false}

/** The state of a screen's one `SnippetRefuseSnackbar`. */
export function useSnackbar() {
  const [snackbarConfig, setSnackbarConfig] = useState(CLOSED)
  const snackbarRef = useRef<CountdownSnackbarHandle>(null)

  /** What it gives shows the snackbar, in place of one that is still there. */
  const showSnackbar = useCallback(
    (options: SnackbarOptions) => () => {
      snackbarRef.current?.start()
      setSnackbarConfig({...options, isSnackbarOpened: true})
    },
    [],
  )
  const hideSnackbar = useCallback(() => snackbarRef.current?.stop(), [])

  return {snackbarConfig, setSnackbarConfig, snackbarRef, showSnackbar, hideSnackbar}
}
