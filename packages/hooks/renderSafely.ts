// No screen reaches this.
import type {ReactNode} from 'react'

/**
 * For a property that takes content or a function giving it. 0 and '' would be text outside a text view; what a
 * function gives is its own concern.
 */
export function renderSafely(content?: ReactNode | (() => ReactNode)): ReactNode {
  if (!content) return null
  return typeof content === 'function' ? content() : content
}
