// No screen reaches this.
import {type RefObject, useEffect} from 'react'
import {textField} from '~/platform/textField'

/** Focuses an element that is there from the first drawing. */
export function useDelayedAutofocus(ref: RefObject<{focus(): void} | null>, delay = 100) {
  useEffect(() => {
    if (!ref.current) return
    const timer = setTimeout(() => textField.focus(ref.current), delay)
    return () => clearTimeout(timer)
  }, [ref, delay])
}
