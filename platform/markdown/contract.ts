import type {RenderRules} from '@ronradtke/react-native-markdown-display'
import type {ComponentType} from 'react'

/** Draws a markdown text as the toolkit's own texts and views. */
export type Markdown = ComponentType<MarkdownProps>

export interface MarkdownProps {
  children: string
  /** The kinds of node that are left out keep their usual look. */
  rules?: MarkdownRules
  /** Takes the place of opening the address. */
  onLinkPress?(url: string): void
}

/**
 * How a node is drawn, by its kind: "heading1", "strong", "list_item". A rule gets the node, its drawn children, its
 * parents and the usual styles; the rule of a link also gets what to call with the address at a tap.
 */
export type MarkdownRules = RenderRules
