import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {domain} from '.'
import {createRecords} from './createRecords'

test('a record can be deleted again after a lost answer', async () => {
  const {andrey: account} = SAMPLE_ACCOUNTS
  const world = createWorld(() => {})
  const {mobile} = domain(world)
  const records = () => world.use(createRecords).of(account.id)
  const [first, ...others] = records()
  const deleteFirst = async () =>
    mobile?.deleteOiORecord?.({poioId: first?.id ?? ''}, {account, token: '', headers: {}})

  await deleteFirst()
  expect(records()).toEqual(others)
  await expect(deleteFirst()).resolves.toEqual({})
})
