/*
 * Draws one padded panel in different surroundings and reads its bottom padding, to see that the
 * phone's bar is added once and not once per frame. The insets are set by hand before each
 * drawing, and the expected padding is the panel's own 10 plus whatever its surroundings leave to
 * it.
 */
import {act, screen} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {screenHand} from '~/platform/screen/index.web'
import {BottomBar} from '../components/BottomBar/BottomBar'
import {TransparentModal} from '../components/TransparentModal/TransparentModal'
import {ScreenRoot} from '../layout/ScreenRoot'
import {renderInKit} from '../testing/renderInKit'
import {BottomFrame} from './BottomFrame'
import {UnderBar} from './InsetsTaken'

const Panel = ({children}: PropsWithChildren) => (
  <BottomFrame testID="panel" style={{padding: 10}}>
    {children}
  </BottomFrame>
)
const panelPadding = () => screen.getByTestId('panel').style.paddingBottom

// The insets are set outside the drawn tree, so they are put back to 0 after each test.
afterEach(() => act(() => screenHand.insets({top: 0, bottom: 0})))

// Alone, the panel has 10 + 48 = 58, or 10 + 16 = 26 where a margin stands in for the missing bar.
// Under tabs of 50 these become 108 and 76. Inside something that already keeps clear only the 10
// remains.
test.each([
  ['alone, on a phone with three buttons', 48, () => <Panel />, '58px'],
  ['alone, on a phone without a bar', 0, () => <Panel />, '26px'],
  ['inside a bar', 48, () => <BottomBar>{<Panel />}</BottomBar>, '10px'],
  ['inside a bar, on a phone without one', 0, () => <BottomBar>{<Panel />}</BottomBar>, '10px'],
  ['on a screen that keeps clear', 48, () => <ScreenRoot withSafeArea>{<Panel />}</ScreenRoot>, '10px'],
  ['under the tabs', 48, () => <UnderBar height={50}>{<Panel />}</UnderBar>, '108px'],
  ['under the tabs, on a phone without a bar', 0, () => <UnderBar height={50}>{<Panel />}</UnderBar>, '76px'],
])('the bar is kept clear of once: a panel %s', (_place, bottom, draw, expected) => {
  screenHand.insets({bottom})
  renderInKit(draw())
  expect(panelPadding()).toBe(expected)
})

test('a system window keeps clear of the bar again, whatever opens it', () => {
  screenHand.insets({bottom: 48})
  renderInKit(
    <UnderBar height={50}>
      <BottomBar>
        <TransparentModal>
          <Panel />
        </TransparentModal>
      </BottomBar>
    </UnderBar>,
  )
  // 10 + 48: neither the 50 of the tabs nor the 0 that is left inside the bottom bar may reach the
  // window.
  expect(panelPadding()).toBe('58px')
})
