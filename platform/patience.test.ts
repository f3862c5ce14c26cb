/*
 * Checks how the pauses between tries grow with the failures, how they are cut short, and how they
 * spread the phones over time. The clock is Jest's and starts at 0. Chance is fixed where a single
 * pause matters, and left free where many phones are counted.
 */
import {createPatience, endPauses, pauseAfter} from './patience'

beforeEach(() => jest.useFakeTimers({now: 0}))
afterEach(() => jest.restoreAllMocks())

/** Tries until the server answers, and tells when that was. */
async function returnTo(server: {isUp(): boolean}) {
  const patience = createPatience()
  let tries = 0
  do {
    await patience.untilOver()
    tries += 1
    if (server.isUp()) patience.succeed()
    else patience.fail()
  } while (!patience.isOver())
  return {at: Date.now(), tries}
}

test('a refusing server is left alone for longer and longer, up to minutes', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5)
  // The server stays down for an hour. Fewer than 20 tries in that time mean pauses of more than
  // three minutes on average.
  const coming = returnTo({isUp: () => Date.now() > 3_600_000})
  await jest.advanceTimersByTimeAsync(4_000_000)
  expect((await coming).tries).toBeLessThan(20)
})

test('a pause ends when the specialist or the network comes back, and the next one is short again', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.99)
  const patience = createPatience()
  const onOver = jest.fn()
  const fail = () => {
    patience.fail()
    void patience.untilOver().then(onOver)
  }
  fail()
  endPauses()
  // Moves no time on, but lets the promise's callback run.
  await jest.advanceTimersByTimeAsync(0)
  expect(onOver).toHaveBeenCalledTimes(1)
  fail()
  // A second and a half is enough although this is the second failure: the pause that was ended
  // early doesn't lengthen this one.
  await jest.advanceTimersByTimeAsync(1500)
  expect(onOver).toHaveBeenCalledTimes(2)
})

test('whoever looks at what is missing waits a second at most, from the first look until the last', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.99)
  const patience = createPatience()
  const isOverAfter = async (ms: number) => {
    await jest.advanceTimersByTimeAsync(ms)
    return patience.isOver()
  }
  for (let failures = 0; failures < 5; failures++) patience.fail()
  // Five failures have earned a pause, and hurrying ends it at once.
  const stop = patience.hurry()
  expect(patience.isOver()).toBe(true)
  patience.fail()
  expect(await isOverAfter(1000)).toBe(true)

  stop()
  patience.fail()
  // With nobody looking any more, the pause is again longer than a minute.
  expect(await isOverAfter(60_000)).toBe(false)
})

test.each([5, 30, 300, 1800])(
  'after a fall of %i s no second brings more than 2 %% of the phones',
  seconds => {
    const PHONES = 100_000
    const comings = new Map<number, number>()
    for (let phone = 0; phone < PHONES; phone++) {
      let at = 0
      // Adds up pauses until a try falls after the outage. `at` is then the moment when this phone
      // comes back.
      for (let failures = 1; at < seconds * 1000; failures++) at += pauseAfter(failures)
      const second = Math.floor(at / 1000)
      comings.set(second, (comings.get(second) ?? 0) + 1)
    }
    // Of 100,000 phones at most 2,000 may come back within the same second.
    expect(Math.max(...comings.values()) / PHONES).toBeLessThanOrEqual(0.02)
  },
)
