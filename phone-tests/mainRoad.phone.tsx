import {waitFor} from '@testing-library/react-native'
import {launch, signIn} from './phone'

test('a specialist signs in', async () => {
  const phone = await launch()
  await signIn()
  await waitFor(async () =>
    expect((await phone.stand()).journal.map(({name}) => name)).toContain('PpnsDeviceLogin'),
  )
  expect(await phone.faults()).toEqual([])
})
