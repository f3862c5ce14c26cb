/*
 * Normalizes the raw text and hands it to the platform's Markdown with rules built from the look
 * props.
 */
import {Markdown} from '~/platform/markdown'
import type {MarkdownProps} from '~/platform/markdown/contract'
import {normalizeMarkdown} from './normalizeMarkdown'
import {type MarkdownLook, useRenderRules} from './useRenderRules'

export type MarkdownBodyProps = MarkdownLook & Omit<MarkdownProps, 'rules'>

/**
 * `lazy` in MarkdownTypography needs this to be the default export.
 */
export default function MarkdownBody({children, onLinkPress, ...look}: MarkdownBodyProps) {
  return (
    <Markdown rules={useRenderRules(look)} onLinkPress={onLinkPress}>
      {normalizeMarkdown(children)}
    </Markdown>
  )
}
