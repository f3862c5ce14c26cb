import {fireEvent, render, screen} from '@testing-library/react'
import {type ReactNode, useState} from 'react'
import {Text, View} from 'react-native'
import type {SecondTapGuard as Guard, HeedSecondTap} from './contract'

// By its full name, or the browser's driver would come.
const {SecondTapGuard, heedSecondTap} = jest.requireActual<{
  SecondTapGuard: Guard
  heedSecondTap: HeedSecondTap
}>('./index.tsx')

const [SCREEN_HEIGHT, BUTTON_HEIGHT] = [800, 48]

let now = 0

beforeEach(() => {
  // The driver remembers the last tap of the test before.
  now += 10_000
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return {height: this.getAttribute('role') === 'button' ? BUTTON_HEIGHT : SCREEN_HEIGHT} as DOMRect
  })
})
afterEach(() => jest.restoreAllMocks())

/** Hears a touch as a phone's buttons do. */
const Button = ({onPress, children}: {onPress(): void; children: ReactNode}) => (
  <View role="button" onStartShouldSetResponder={() => true} onResponderRelease={onPress}>
    <Text>{children}</Text>
  </View>
)

/** A touch as the toolkit's responders hear it, which jsdom's own touch events tell too little for. */
function tap(text: string, {after = 0, y = 700} = {}) {
  now += after
  const target = screen.getByText(text)
  const finger = [{identifier: 1, target, pageX: 200, pageY: y}]
  const touch = (type: string, touches: object[]) =>
    fireEvent(
      target,
      Object.defineProperties(new Event(type, {bubbles: true}), {
        timeStamp: {value: now},
        pageX: {value: 200},
        pageY: {value: y},
        changedTouches: {value: finger},
        touches: {value: touches},
      }),
    )
  touch('touchstart', finger)
  touch('touchend', [])
}

function Board({onTake}: {onTake(): void}) {
  const [isOpen, setOpen] = useState(false)
  return (
    <SecondTapGuard>
      {isOpen ? (
        <Button key="card" onPress={onTake}>
          Взять за 100 ₽
        </Button>
      ) : (
        <Button key="row" onPress={() => setOpen(true)}>
          Ремонт крана
        </Button>
      )}
    </SecondTapGuard>
  )
}

function openOrder() {
  const take = jest.fn()
  render(<Board onTake={take} />)
  tap('Ремонт крана')
  return take
}

test('the second tap of a finger does nothing to what the first has brought, and a meant one presses it', () => {
  const take = openOrder()
  tap('Взять за 100 ₽', {after: 250})
  expect(take).not.toHaveBeenCalled()

  tap('Взять за 100 ₽', {after: 600})
  expect(take).toHaveBeenCalledTimes(1)
})

test('a tap elsewhere on the new screen is heard at once', () => {
  const take = openOrder()
  tap('Взять за 100 ₽', {after: 80, y: 300})
  expect(take).toHaveBeenCalledTimes(1)
})

test('a gesture is as deaf to a second tap as a button', () => {
  const close = jest.fn()
  openOrder()
  tap('Взять за 100 ₽', {after: 250})
  heedSecondTap(close)()
  expect(close).not.toHaveBeenCalled()

  tap('Взять за 100 ₽', {after: 600})
  heedSecondTap(close)()
  expect(close).toHaveBeenCalledTimes(1)
})
