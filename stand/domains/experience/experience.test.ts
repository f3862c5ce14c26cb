/*
 * Checks that deleting a record holds up when requests are repeated or overlap. Both tests call
 * the mobile methods directly and then read the records through the world, which gives the same
 * store that the domain uses.
 */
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
  // The second deletion finds nothing and must still succeed, since an app that lost the first
  // answer will ask again.
  await expect(deleteFirst()).resolves.toEqual({})
})

test('a record that is deleted while its photo is being saved stays deleted', async () => {
  const {andrey: account} = SAMPLE_ACCOUNTS
  const caller = {account, token: '', headers: {}}
  const world = createWorld(() => {})
  const {mobile} = domain(world)
  const records = () => world.use(createRecords).of(account.id)
  const [former, ...others] = records()
  const id = former?.id ?? 0
  const elements = {
    inputValue: 'Колледж',
    yearsValue: {start: 2011},
    photoValue: {toggle: false, deleted: false},
  }
  // Not awaited on purpose. The call runs at once up to the reading of the photo, so it has
  // already found the record when the deletion below removes it. Its save comes afterwards and
  // must not bring the record back.
  const saving = mobile?.saveOiORecord?.(
    {record: {id, elements}, ppdoc: new File(['diploma'], 'diploma.jpg')},
    caller,
  )
  await mobile?.deleteOiORecord?.({poioId: id}, caller)
  await saving
  expect(records()).toEqual(others)
})
