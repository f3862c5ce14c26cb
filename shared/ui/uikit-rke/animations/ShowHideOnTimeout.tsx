// No screen reaches this, only the gallery.
import {type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react'
import {SNACKBAR_DURATION_SHORT} from '../styles/constants'

export interface ShowHideHandle {
  /** While it is shown, the time starts anew. */
  show(duration?: number): void
  forceHide(): void
}

interface Props {
  /** `visible` is null until the first showing. */
  renderChildren: (visible: boolean | null, onHideAnimationEnd?: () => void) => ReactNode
  onHideAnimationEnd?: () => void
  duration?: number
  ref?: Ref<ShowHideHandle>
}

export function ShowHideOnTimeout({
  renderChildren,
  onHideAnimationEnd,
  duration = SNACKBAR_DURATION_SHORT,
  ref,
}: Props) {
  const [visible, setVisible] = useState<boolean | null>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  // The timer is read at unmount, so the latest one is cleared.
  useEffect(() => () => clearTimeout(timer.current), [])
  useImperativeHandle(
    ref,
    () => ({
      // The old timer must go first, or it would hide the new showing early. A 3000 ms showing
      // renewed after 2000 ends at 5000.
      show(time = duration) {
        setVisible(true)
        clearTimeout(timer.current)
        timer.current = setTimeout(() => setVisible(false), time)
      },
      // Without the clearing, the pending timer would still fire later. Before any showing, this
      // turns null into false.
      forceHide() {
        clearTimeout(timer.current)
        setVisible(false)
      },
    }),
    [duration],
  )

  // The callback is only handed on; the rendered child has to call it when its hiding ends.
  return renderChildren(visible, onHideAnimationEnd)
}
