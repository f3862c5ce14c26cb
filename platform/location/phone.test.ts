import type {Location} from './contract'

/** An Android phone. The library shows its dialogs by these rules. */
const mockPhone = {isExactAllowed: false, isSwitchedOn: true, minutesSinceLast: 60, dialogs: [] as string[]}

const place = (name: string) => ({coords: name})

jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({granted: true}),
  // Access is granted already, yet a request still shows a dialog while the exact place isn't
  // allowed. So the driver must look at the permission first when nobody waits.
  async requestForegroundPermissionsAsync() {
    if (!mockPhone.isExactAllowed) mockPhone.dialogs.push('allow the exact place')
    return {granted: true}
  },
  // With the driver's limit of two minutes, a position one minute old is given and one of 60
  // minutes is not.
  getLastKnownPositionAsync: async ({maxAge}: {maxAge: number}) =>
    mockPhone.isSwitchedOn && mockPhone.minutesSinceLast * 60_000 <= maxAge ? place('a moment ago') : null,
  async getCurrentPositionAsync({mayShowUserSettingsDialog = true}) {
    if (mockPhone.isSwitchedOn) return place('now')
    if (mayShowUserSettingsDialog) mockPhone.dialogs.push('switch location on')
    throw new Error('Current location is unavailable')
  },
}))

// By its full name, or the browser's driver would come.
const {location} = jest.requireActual<{location: Location}>('./index.ts')

async function locate(isWanted: boolean, phone: Partial<typeof mockPhone>) {
  // Only the dialogs start afresh. The other settings stay from call to call, also into the next
  // test, so the order of the calls matters.
  Object.assign(mockPhone, phone, {dialogs: []})
  await location.requestPermission(isWanted)
  const found = await location.getCurrentPosition('high', isWanted).catch(() => ({coords: 'unknown'}))
  return [found.coords, ...mockPhone.dialogs]
}

test('a map that opens asks for no more than the phone has, and takes where it was a moment ago', async () => {
  expect(await locate(false, {isSwitchedOn: false})).toEqual(['unknown'])
  expect(await locate(false, {isSwitchedOn: true})).toEqual(['now'])
  expect(await locate(false, {minutesSinceLast: 1})).toEqual(['a moment ago'])
})

test('whoever wants to see where they are gets the place of now, and the offers to find it', async () => {
  const offers = ['allow the exact place', 'switch location on']
  expect(await locate(true, {isSwitchedOn: false})).toEqual(['unknown', ...offers])
  // The last position is one minute old and would do for a map that opens, but a wanted one must
  // be "now".
  expect(await locate(true, {isSwitchedOn: true, isExactAllowed: true, minutesSinceLast: 1})).toEqual(['now'])
})
