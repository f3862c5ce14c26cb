/*
 * Covers the way from raw text to drawing: normalizing, picture addresses and proportions, and
 * what MarkdownBody puts on the page. MarkdownBody is rendered without its lazy wrapper, so its
 * output can be checked at once.
 */
import {fireEvent, screen} from '@testing-library/react'
import {normalizeUri} from '@vandro/utils'
import {renderInKit} from '../../testing/renderInKit'
import MarkdownBody from './MarkdownBody'
import {getAspectRatio} from './markdownPictures'
import {normalizeMarkdown} from './normalizeMarkdown'

// A line that opens with bold starts with `*` like a bullet, so it gets no blank line before it.
// The indented line after a bullet loses its indent and becomes a paragraph.
it.each([
  ['раз\nдва', '\nраз\n\nдва'],
  ['раз\n\n\n\nдва', '\nраз\n\nдва'],
  ['раз\n**два**\n- три', '\nраз\n**два**\n- три'],
  ['- раз\n  два', '- раз\n\nдва'],
  ['##Тариф\n\nтекст', '\n## Тариф\nтекст'],
])('reads %j as %j', (text, normal) => expect(normalizeMarkdown(text)).toBe(normal))

it.each([
  ['//cdn/a.png', 'https://cdn/a.png'],
  ['http://cdn/a.png?from=http://b', 'https://cdn/a.png?from=http://b'],
  ['file:///a.png', 'file:///a.png'],
])('loads %s from %s', (src, uri) => expect(normalizeUri(src)).toBe(uri))

it('draws a picture of unknown size square', () => expect(getAspectRatio(0, 0)).toBe(1))

// Numbering goes on from the list's first number, and bullets are drawn as dashes.
it.each([
  ['3) раз\n4) два', '3)раз4)два'],
  ['- раз\n- два', '—раз—два'],
  ['**раз _два_ три** `четыре`', 'раз два три четыре'],
])('draws all of %j', (text, drawn) => {
  expect(renderInKit(<MarkdownBody>{text}</MarkdownBody>).container.textContent).toBe(drawn)
})

it('draws emphasis in the bold twin of the body font', () => {
  renderInKit(<MarkdownBody overridingBodyFont="BodyS">{'_важно_'}</MarkdownBody>)
  const {fontFamily, fontSize} = getComputedStyle(screen.getByText('важно'))
  expect([fontFamily, fontSize]).toEqual([expect.stringContaining('SemiBold'), '13px'])
})

// The bold word is restyled by its own rule first, and must still get the link's press handler.
it('follows a link from every piece of its text', () => {
  const onLinkPress = jest.fn()
  renderInKit(<MarkdownBody onLinkPress={onLinkPress}>{'[см. **справку**](kedesk-app://help)'}</MarkdownBody>)
  fireEvent.click(screen.getByText('справку'))
  expect(onLinkPress.mock.calls).toEqual([['kedesk-app://help']])
})
