import {act, render} from '@testing-library/react'
import {Text} from 'react-native'
import {ScreenProvider, screen, screenHand, useInsets} from './index.web'

function ShownInsets() {
  const {top, bottom} = useInsets()
  return <Text>{`${top} ${bottom}`}</Text>
}

test('what is drawn follows the insets, and the next start finds them', () => {
  const {container} = render(
    <ScreenProvider>
      <ShownInsets />
    </ScreenProvider>,
  )
  expect(container.textContent).toBe('0 0')

  act(() => screenHand.insets({bottom: 48}))
  act(() => screenHand.insets({top: 24}))

  expect(container.textContent).toBe('24 48')
  expect(screen.initialInsets()).toEqual({top: 24, bottom: 48, left: 0, right: 0})
  jest.isolateModules(() => {
    const nextStart: typeof import('./insets') = require('./insets')
    expect(nextStart.currentInsets()).toEqual({top: 24, bottom: 48, left: 0, right: 0})
  })
})
