import type {ReactNode} from 'react'

/**
 * Whether children are only text, also text in pieces with conditions among them. A phone, unlike a browser, fails
 * on any of it outside a text view.
 */
export function isPlainText(node: ReactNode): boolean {
  if (!Array.isArray(node)) return typeof node === 'string' || typeof node === 'number'
  return node.some(isPlainText) && node.every(piece => !piece || piece === true || isPlainText(piece))
}
