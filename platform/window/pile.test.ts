/*
 * Checks the pile against a simulated iPhone on a fake clock. A test says which windows it wants,
 * the pile calls an entry's show when its turn comes, and show moves the window on the phone and
 * records its name. At the end a test compares those names, mostly together with the faults that
 * the phone reported.
 */
import {createPile, type Entry} from './pile'

const createWindows = require('~/phone-tests/device/windows')

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * Five slides of 600 ms fit in, one after another. The async form also lets promises run between
 * timers, and through them one move starts the next.
 */
const pass = () => jest.advanceTimersByTimeAsync(3000)

/** An iPhone with some windows of the app; the gallery is one of its own. */
function startPhone() {
  const faults: string[] = []
  const phone = createWindows(
    {os: 'ios', fault: (text: string) => faults.push(text)},
    {clock: {start: setTimeout}},
  )
  const pile = createPile()
  const shown = new Set<string>()

  function window(name: string, motion: Entry['motion'], over?: {entry: Entry; own: object}) {
    const own = {name}
    const show = (isShown: boolean) => {
      shown[isShown ? 'add' : 'delete'](name)
      if (isShown) phone.open(own, over?.own, motion === 'slide')
      else phone.close(own, motion === 'slide')
    }
    const entry = {beneath: over?.entry, motion, isWanted: false, isShown: false, show}
    const leave = pile.add(entry)
    return {
      entry,
      own,
      want: (isIt: boolean) => pile.want(entry, isIt),
      // The window leaves the phone without a turn. entry.isShown stays true, so leave still keeps
      // the pile busy for as long as the motion takes.
      goWithElement() {
        if (entry.isShown) show(false)
        leave()
      },
    }
  }

  const gallery = {name: 'gallery'}
  // Replaced once the pile calls the opener. An answer given before that would reach nobody.
  let answer = () => {}
  const choosePhoto = () =>
    pile.visit(() => {
      phone.open(gallery, phone.inFront(), true)
      return new Promise<void>(resolve => {
        answer = resolve
      })
    })
  function answerPhoto() {
    phone.close(gallery, true)
    answer()
  }
  return {pile, window, choosePhoto, answerPhoto, state: () => ({faults, shown: [...shown]})}
}

test('a window opens when the one before it has slid away, and closes when it has slid in', async () => {
  const {window, state} = startPhone()
  const [first, second] = [window('first', 'slide'), window('second', 'slide')]
  first.want(true)
  first.want(false)
  second.want(true)
  // The first opens at 0 ms, closes at 600, and the second opens at 1200.
  expect(state().shown).toEqual(['first'])
  await pass()
  expect(state()).toEqual({faults: [], shown: ['second']})
})

test('a window that is closed takes those above it along, from the top', async () => {
  const {window, state} = startPhone()
  const sheet = window('sheet', 'none')
  const menu = window('menu', 'none', sheet)
  sheet.want(true)
  menu.want(true)
  await pass()
  expect(state().shown).toEqual(['sheet', 'menu'])
  // The menu is still wanted itself, but its sheet isn't, so the menu closes now and the sheet 50
  // ms later.
  sheet.want(false)
  await pass()
  expect(state()).toEqual({faults: [], shown: []})
})

test('a sheet stays beneath the gallery, and may go at once when the photo is there', async () => {
  const {window, choosePhoto, answerPhoto, state} = startPhone()
  const [sheet, other] = [window('sheet', 'none'), window('other', 'none')]
  sheet.want(true)
  other.want(true)
  // The visit waits 50 ms for the sheet and lies down on it. When it ends, the sheet has just
  // begun to close, and other leaves the pile before its turn would come.
  const photo = choosePhoto().then(other.goWithElement)
  await pass()
  sheet.want(false)
  await pass()
  expect(state().shown).toEqual(['sheet'])
  answerPhoto()
  await pass()
  await photo
  expect(state()).toEqual({faults: [], shown: []})
})

test('a touch shows that the gallery has gone, though its photo is still on the way', async () => {
  const {pile, window, choosePhoto, state} = startPhone()
  const sheet = window('sheet', 'none')
  void choosePhoto()
  await pass()
  sheet.want(true)
  expect(state().shown).toEqual([])
  // The answer never comes, so without the touch the visitor would keep its place and the sheet
  // would go on waiting.
  pile.noteTouch()
  expect(state().shown).toEqual(['sheet'])
})
