import {cloneElement, isValidElement, type ReactNode} from 'react'

/** Hands props to an element, such as a state's colour to an icon. What the element was given itself stays. */
export function inheritProps(node: ReactNode, props: Record<string, unknown>): ReactNode {
  if (!isValidElement<Record<string, unknown>>(node)) return node
  const missing = Object.entries(props).filter(([name]) => node.props[name] === undefined)
  return cloneElement(node, Object.fromEntries(missing))
}
