/*
 * Draws whole messages through the engine provider and checks what comes out: which handler a
 * press calls, how a row lays out its items, how wide a picture is and which font bold text gets.
 * Each test draws its markup with `draw`, then finds the elements by test id or by text.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {MessageHtml} from './MessageHtml'
import {MessageHtmlRenderEngineProvider} from './MessageHtmlRenderEngineProvider'

/** Gives what the presses have reported. */
function draw(html: string) {
  // The caller gets this same array before anything is pressed and later presses are added to it,
  // so it has to be read after the click.
  const presses: string[] = []
  const note = (kind: string) => (target: string) => presses.push(`${kind} ${target}`)
  renderInKit(
    <MessageHtmlRenderEngineProvider>
      <MessageHtml
        html={html}
        onMessageActionPress={note('action')}
        onMessageLinkPress={note('link')}
        onMessageImagePress={note('picture')}
      />
    </MessageHtmlRenderEngineProvider>,
  )
  return presses
}

// An action id wins over an address, and a picture in a link reports the link's address in place
// of its own. The whole list is compared, so a second report from the link around the picture
// would fail the test.
test.each([
  ['<a href="https://a.example">здесь</a>', 'a', 'link https://a.example'],
  ['<a href="tel:1" data-action-id="call">здесь</a>', 'a', 'action call'],
  ['<a data-action-id="pay">здесь</a>', 'a', 'action pay'],
  ['<img src="https://a.example/s.png">', 'img', 'picture https://a.example/s.png'],
  [
    '<a href="https://a.example/l.png"><img src="https://a.example/s.png"></a>',
    'img',
    'picture https://a.example/l.png',
  ],
])('a press in %s on its %s reports only "%s"', (html, tag, press) => {
  const presses = draw(html)
  fireEvent.click(screen.getByTestId(tag))
  expect(presses).toEqual([press])
})

test('the icons and texts of a row are items of their own', () => {
  draw('<div data-layout="row gap-8"><span data-icon="star"></span><span>Цена</span><span>900 ₽</span></div>')
  const row = screen.getByTestId('div')
  expect(row.style).toMatchObject({flexDirection: 'row', gap: '8px'})
  expect([...row.children].map(item => item.textContent)).toEqual(['', 'Цена', '900 ₽'])
})

test('a picture has the room of the window as it is now, also after a phone is unfolded', () => {
  const windowWidth = jest.spyOn(document.documentElement, 'clientWidth', 'get')
  // The picture is 600 wide: a window of 400 brings it down to 400, and one of 800 leaves it at
  // 600. `act` lets the render that follows the resize finish before the width is read.
  const widthIn = (room: number) => {
    windowWidth.mockReturnValue(room)
    act(() => void window.dispatchEvent(new Event('resize')))
    return screen.getByTestId('image-success').style.width
  }
  draw('<img src="https://a.example/s.png" width="600" height="300">')
  expect([widthIn(400), widthIn(800)]).toEqual(['400px', '600px'])
})

test('bold text is drawn in a heavier family', () => {
  draw('<p>Итого <b>900 ₽</b></p>')
  expect(screen.getByText('900 ₽').style.fontFamily).toContain('Inter-SemiBold')
})
