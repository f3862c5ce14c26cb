import {asBackArrow, asButton, createSecondTapRule, type Pressed, type Tap} from './secondTap'

/** A thing on the screen, in the one that holds it. */
const thing = (parentElement: Pressed | null, height = 48, isConnected = true): Pressed => ({
  isConnected,
  textContent: 'Далее',
  parentElement,
  getBoundingClientRect: () => ({height}),
})

const screen = thing(null, 800)
const button = thing(thing(screen))
const tap = (target: Pressed, fields?: Partial<Tap>): Tap => ({target, x: 200, y: 700, at: 1000, ...fields})

const arrows = [thing(screen), thing(thing(null, 800))].map(arrow => {
  asBackArrow(arrow)
  return thing(arrow, 24)
}) as [Pressed, Pressed]

test('a tap on the same button is a second one when it reads otherwise now', () => {
  const toggle = {...button, textContent: 'Карта'}
  const rule = createSecondTapRule()
  rule.note(tap(toggle))
  toggle.textContent = 'Список'
  expect(rule.isSecond(tap(toggle, {at: 1250}))).toBe(true)
})

test.each<[string, boolean, Pressed, Tap]>([
  ['what has come at its place', true, button, tap(thing(screen), {at: 1080})],
  ['what has come after an impatient second', true, button, tap(thing(screen), {at: 1700})],
  ['what has taken its place', true, thing(screen, 48, false), tap(button, {at: 1300})],
  ['the same button again', false, button, tap(button, {at: 1080})],
  ['its icon, when the label was first', false, thing(button), tap(thing(button), {at: 1080})],
  ['something else on the screen', false, button, tap(thing(screen), {at: 1080, y: 400})],
  ['something that was there to be read', false, button, tap(thing(screen), {at: 2000})],
  ['the back arrow of the screen before', false, arrows[0], tap(arrows[1], {at: 1080})],
])('a tap on %s is a second one: %s', (_, isSecond, first, second) => {
  const rule = createSecondTapRule()
  rule.note(tap(first))
  expect(rule.isSecond(second)).toBe(isSecond)
})

test('a tap on the button that a new text has brought back is no second one', () => {
  const rule = createSecondTapRule()
  rule.note(tap(thing(screen, 48, false)))
  rule.noteTyping()
  asButton(button)
  expect(rule.isSecond(tap(button, {at: 1250}))).toBe(false)
})

test('a button that a slow answer has brought under the finger takes no tap there for half a second', () => {
  const now = jest.spyOn(performance, 'now').mockReturnValue(10_000)
  const late = thing(screen)
  const rule = createSecondTapRule()
  rule.note(tap(button))
  asButton(late)

  now.mockReturnValue(10_499)
  expect(rule.isSecond(tap(thing(late), {at: 3000}))).toBe(true)
  expect(rule.isSecond(tap(thing(late), {at: 3000, y: 400}))).toBe(false)
  now.mockReturnValue(10_500)
  expect(rule.isSecond(tap(thing(late), {at: 3000}))).toBe(false)
})
