/*
 * Checks the theme from the screen's size and insets through to the style sheets and full heights
 * built on it. Sizes are set before rendering, because a provider chooses its breakpoint once, on
 * its first render.
 */
import {act, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {screenHand} from '~/platform/screen/index.web'
import {
  useFullScreenBottomSheetHeightWithWindowInsets,
  useFullScreenHeightWithWindowInsets,
} from '../insets/fullScreenHeight'
import {KitWrapper, renderHookInKit} from '../testing/renderInKit'
import {setScreenSize} from '../testing/setScreenSize'
import {TOKENS} from '../tokens/TOKENS'
import type {StyleSheetParams} from './createStyleSheet'
import {ThemeProvider, type ThemeProviderProps} from './ThemeProvider'
import {useStyleSheet} from './useStyleSheet'
import {useTheme} from './useTheme'

/**
 * Nests a second `ThemeProvider` in the one of `KitWrapper`; the inner one wins, so `props` decide
 * the result. Each call renders afresh and so reads the screen's size again.
 */
function themeWith(props: ThemeProviderProps) {
  const wrapper = ({children}: PropsWithChildren) => (
    <KitWrapper>
      <ThemeProvider {...props}>{children}</ThemeProvider>
    </KitWrapper>
  )
  return renderHook(useTheme, {wrapper}).result.current
}

// The insets outlive a test, so they go back to zero before the next.
beforeEach(() => screenHand.insets({top: 0, bottom: 0}))

// The first screen meets both minimums exactly; one less in height or in width is enough for the
// small sizes.
test.each([
  [360, 760, 24, 28],
  [360, 759, 16, 22],
  [359, 800, 16, 22],
])('a screen of %i × %i gets its own grid and headings', (width, height, margin, headingSize) => {
  setScreenSize(width, height)
  const {grids, fonts, oldFonts} = themeWith({})
  expect([grids.containerHorizontalContent, fonts.headlineM.fontSize, oldFonts.HeadingM.fontSize]).toEqual([
    margin,
    headingSize,
    headingSize,
  ])
})

test('highlight mode repaints and underlines the theme, and leaves the tokens alone', () => {
  const theme = themeWith({_internal_isHighlightOn: true})

  expect(theme.colors.textPrimary).toBe('rgba(0,33,112, 1)')
  expect(theme.oldFonts.BodyM).toMatchObject({fontSize: 15, textDecorationStyle: 'double'})
  expect(theme.INTERNAL_highlightStyle).toBeDefined()
  // Highlighting has to copy the styles: the tokens are shared by every theme.
  expect(TOKENS.oldFonts.s.BodyM).not.toHaveProperty('textDecorationStyle')
  expect(themeWith({}).INTERNAL_highlightStyle).toBeUndefined()
})

test('a given theme replaces fields, but never the insets', () => {
  const usual = themeWith({})
  const theme = themeWith({theme: {radii: {...usual.radii, s: 1}, insets: {...usual.insets, bottom: 99}}})
  expect([theme.radii.s, theme.insets.bottom]).toEqual([1, 16])
})

test('a style sheet is made once for all its users, and again for new insets or another breakpoint', () => {
  setScreenSize(412, 915)
  // The function itself is the cache key, so both hooks must be given this same one.
  const make = jest.fn(
    ({theme, currentBreakpoint}: StyleSheetParams) => `${currentBreakpoint} ${theme.insets.bottom}`,
  )
  const {result, rerender} = renderHookInKit(() => [useStyleSheet(make), useStyleSheet(make)])
  rerender()
  expect(make).toHaveBeenCalledTimes(1)

  // New insets make a new theme object, and with it an empty set of sheets.
  act(() => screenHand.insets({bottom: 48}))
  expect(result.current).toEqual(['m 48', 'm 48'])

  // 412 is too low for "m". A new size redraws nothing, hence the `rerender`.
  setScreenSize(915, 412)
  rerender()
  expect(result.current).toEqual(['s 48', 's 48'])
})

test.each([
  [360, 772],
  [320, 768],
])('full heights on a screen %i wide, without the status bar and with it', (width, sheetHeight) => {
  // 800 less the inset of 24 gives 776. The sheet is shorter by another 4 on the wider screen and
  // by 8 on the narrower.
  setScreenSize(width, 800)
  screenHand.insets({top: 24})
  const {result} = renderHookInKit(() => [
    useFullScreenHeightWithWindowInsets(),
    useFullScreenHeightWithWindowInsets({}),
    useFullScreenBottomSheetHeightWithWindowInsets(),
  ])
  expect(result.current).toEqual([776, 800, sheetHeight])
})
