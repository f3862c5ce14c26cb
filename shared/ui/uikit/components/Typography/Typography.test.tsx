/*
 * Checks the computed style and the text that `Typography` gives on a small screen.
 */
import {screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {setScreenSize} from '../../testing/setScreenSize'
import {Typography, type TypographyProps} from './Typography'

function draw(props: TypographyProps) {
  setScreenSize(320, 568)
  renderInKit(<Typography testID="text" {...props} />)
  return screen.getByTestId('text')
}

// `HeadingM` shrinks from 28 to 22 px here unless `disableAdaptive` is set. The component's own
// font and colour beat those in `style`; "inherit" lets them through.
test.each<[TypographyProps, Partial<CSSStyleDeclaration>]>([
  [{}, {fontFamily: 'Inter-Regular', fontSize: '15px', color: 'rgb(24, 24, 24)'}],
  [{font: 'HeadingM'}, {fontSize: '22px'}],
  [{font: 'HeadingM', disableAdaptive: true}, {fontSize: '28px'}],
  [{style: {color: 'red', fontSize: 99}}, {color: 'rgb(24, 24, 24)', fontSize: '15px'}],
  [
    {style: {color: 'red', fontSize: 99}, color: 'inherit', font: 'inherit'},
    {color: 'rgb(255, 0, 0)', fontSize: '99px'},
  ],
  [{selectable: true}, {userSelect: 'text'}],
])('on a small screen %j is drawn as %j', (props, expected) => {
  const style = getComputedStyle(draw(props))
  // Turns `fontSize` into `font-size`, the form that `getPropertyValue` takes.
  const drawn = Object.keys(expected).map(name =>
    style.getPropertyValue(name.replace(/[A-Z]/g, '-$&').toLowerCase()),
  )
  expect(drawn).toEqual(Object.values(expected))
})

// Only decimal references with a semicolon are replaced. 1114112 is one past the last code point,
// 0x10FFFF, and 55357 is half of a surrogate pair, so both stay as written.
test.each([
  ['&#128512; и &#0065;', true, '😀 и A'],
  ['&#128512;', false, '&#128512;'],
  ['&#x1F600; &amp; &#; &#65', true, '&#x1F600; &amp; &#; &#65'],
  ['&#1114112; &#55357;', true, '&#1114112; &#55357;'],
])('"%s" with parseEmoji %s reads "%s"', (children, parseEmoji, expected) => {
  expect(draw({children, parseEmoji}).textContent).toBe(expected)
})
