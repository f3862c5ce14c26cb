/*
 * Drives the editor of a specialist's services without its screens: loading the tree, ticking,
 * pricing, searching, cancelling and saving. The tests act through the editor's functions, then
 * compare its state with what the stand has stored for marina. Many of them put an event between a
 * request and its answer, such as an untick, a save or a change of account, by holding the request
 * and releasing it later. Others change the stand's data directly, as an edit on the site would,
 * or lose the answer to a save. The rest concern the outdated board and the search for
 * suggestions.
 */
import './browserDrivers'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {noteSessionChange} from '@vandro/network/session/watchSession'
import {noop} from '@vandro/utils'
import {getOrdersList} from '~/entities/ke-orders-entity/board/getOrdersList'
import {isBoardOutdatedAtom} from '~/entities/ke-orders-entity/board/outdatedBoard'
import {editorState} from '~/entities/specialties/editorState/phoneState'
import {countAutoselected, findNodeByIds} from '~/entities/specialties/tree'
import {
  checkSpecialty,
  resetSpecialties,
  uncheckSpecialty,
  validatePrice,
} from '~/modules/specialties/editor/choice'
import {getActiveSearchQuery, SpecialtiesStack} from '~/modules/specialties/editor/listStack'
import {
  dropExpiredTree,
  getRootSpecialties,
  getRootSpecialty,
  loadSpecialties,
} from '~/modules/specialties/editor/loading'
import {save} from '~/modules/specialties/editor/save'
import {loadSuggests, search} from '~/modules/specialties/editor/searching'
import {SAMPLE_ACCOUNTS} from '../accounts'
import {createChosenServices} from '../domains/specialties/createChosenServices'
import {atoms, ordersOnStand, until} from './orders/ordersOnStand'

jest.mock('~/platform/alert', () => ({alert: {show: jest.fn()}}))
jest.mock('~/platform/layoutAnimation', () => require('~/platform/layoutAnimation/useGlide'))

const {stand, sent, hold, failNext, answerNext} = ordersOnStand()

const SUGGESTS = 'getSpecialtiesSuggests'
const [MATHS, PHYSICS] = ['101', '103']
const [EXAM, ARITHMETIC, TRIAL_LESSON] = ['10103', '10106', '10107']

const state = editorState.read
const onServer = () => stand().use(createChosenServices)
/**
 * Reads what the stand has stored, not the editor's state, and sorts it so that comparisons don't
 * depend on order.
 */
const offered = () =>
  onServer()
    .list(SAMPLE_ACCOUNTS.marina.id)
    .map(({id}) => id)
    .sort()

async function openMaths() {
  // The stack has to be filled before the load, because the specialty opened there is sent along
  // as a required one: the first test sees ['101'] in the request.
  SpecialtiesStack.add('repetitor').add(MATHS)
  await getRootSpecialties()
}

test('a save changes only what the specialist has changed, also with a specialty that was loaded later', async () => {
  onServer().of(SAMPLE_ACCOUNTS.marina.id).refused.add('10304')
  const before = offered()
  await openMaths()
  expect(sent('getRootSpecialties')).toEqual([{required_specialties_ids: [MATHS]}])

  await getRootSpecialty(PHYSICS)
  expect(state().selectedItems).toEqual(expect.arrayContaining([PHYSICS, '10302']))
  checkSpecialty(ARITHMETIC)
  uncheckSpecialty(TRIAL_LESSON, true)
  expect(await save()).toBe('ok')

  // Compares the whole list and not just the two edited ids, so a save that also touched untouched
  // services would fail here. From the list before, 10107 goes and 10106 comes.
  expect(offered()).toEqual([...before.filter(id => id !== TRIAL_LESSON), ARITHMETIC].sort())
  expect(state()).toMatchObject({forceBlockNavigation: false, isSaving: false})
  expect(state().pricesToSave).toEqual({})
})

test('the board becomes outdated by another choice of services, and not by another price', async () => {
  const isOutdated = () => atoms.get(isBoardOutdatedAtom)
  await openMaths()
  await validatePrice(EXAM, {price_from: 900})
  expect(await save()).toBe('ok')
  expect(isOutdated()).toBe(false)

  uncheckSpecialty(EXAM, false)
  await save()
  expect(isOutdated()).toBe(true)
  // Loading the orders brings the board up to date, so the flag falls and the next save can be
  // seen to raise it again.
  await getOrdersList()
  expect(isOutdated()).toBe(false)
  checkSpecialty(EXAM)
  await save()
  expect(isOutdated()).toBe(true)
})

test('a ticked specialty brings its services, also after it was unticked and saved', async () => {
  const LANGUAGE = '102'
  const brought = () => countAutoselected(state().projects, state().selectedItems, state().unselectedItems)
  SpecialtiesStack.add('repetitor').add(LANGUAGE)
  await getRootSpecialties()
  checkSpecialty(LANGUAGE)
  const services = ['10201', '10202', '10203', '10204', '10205']
  expect(brought()).toEqual(expect.arrayContaining(services))
  await save()
  expect(offered()).toEqual(expect.arrayContaining(services))

  uncheckSpecialty(LANGUAGE, false)
  await save()
  expect(offered()).not.toContain('10201')
  // The second tick starts from a saved state in which the services are gone. It must bring them
  // again and not take their absence for the specialist's own unticks.
  checkSpecialty(LANGUAGE)
  await save()
  expect(offered()).toEqual(expect.arrayContaining(services))
})

test('a subtree that comes late leaves an untick as it is', async () => {
  await openMaths()
  const load = await hold('getFullTreeForSpecialtyById', () => getRootSpecialty(PHYSICS))
  // The tick is taken off while the subtree is still on its way. The answer that is released next
  // has the specialty as chosen, and merging it must not undo the newer untick.
  uncheckSpecialty(PHYSICS, false)
  await load.release()
  expect(state().selectedItems).not.toContain(PHYSICS)
})

test('a subtree that was asked for before a save does not bring the old price back', async () => {
  await openMaths()
  const old = onServer()
    .specialtiesOf(SAMPLE_ACCOUNTS.marina.id)
    .find(({id}) => id === MATHS)
  // The answer is set to the specialty as read before the save, but goes out after it. The price
  // of 900 that was saved in between has to win over this older data.
  const load = await hold('getFullTreeForSpecialtyById', () => getRootSpecialty(MATHS), {data: old})
  await validatePrice(EXAM, {price_from: 900})
  await save()
  await load.release()
  expect(findNodeByIds(state().projects, [EXAM])).toMatchObject([{price: 900}])
})

test('a priced forced service that "Отмена" has ticked again is not removed by the next save', async () => {
  await openMaths()
  await validatePrice(TRIAL_LESSON, {price_from: 900})
  await save()
  uncheckSpecialty(TRIAL_LESSON, true)
  // The cancel puts back the tick that the last save left. The removal must be forgotten with it,
  // or the next save would still take the service away.
  resetSpecialties()
  await save()
  expect(offered()).toContain(TRIAL_LESSON)
})

/**
 * Moves the clock by 3,600,000 ms without running any timers, so just the age of the loaded data
 * changes.
 */
const waitAnHour = () => jest.setSystemTime(Date.now() + 3_600_000)

async function loseSaveAndCancel() {
  checkSpecialty(ARITHMETIC)
  // The stand stores the save and then drops the answer, so after the cancel the editor can't know
  // what is stored. That is why the tree must be loaded again, even though no time has passed.
  stand().rules.add({name: 'savePrepServices', drop: 'after'})
  await save()
  resetSpecialties()
}

// The flag tells whether the tree is still there on the next entry. Age alone drops it, but a
// pending change outweighs age, since dropping the tree would lose the specialist's edit.
test.each<[string, boolean, (() => unknown)[]]>([
  ['at once', true, []],
  ['an hour later', false, [waitAnHour]],
  ['an hour later, with a change still pending', true, [() => checkSpecialty(ARITHMETIC), waitAnHour]],
  ['after a save whose answer was lost', false, [loseSaveAndCancel]],
])('the editor, entered again %s, reuses its tree: %s', async (_, reuses, steps) => {
  await openMaths()
  for (const step of steps) await step()
  SpecialtiesStack.reset()
  dropExpiredTree()
  expect(state().projects.length > 0).toBe(reuses)
})

test('a save from a list that stayed open keeps what has been added on the site meanwhile', async () => {
  const {marina} = SAMPLE_ACCOUNTS
  const UNTICKED_EARLIER = '10304'
  for (const id of [ARITHMETIC, UNTICKED_EARLIER]) onServer().of(marina.id).refused.add(id)
  await openMaths()
  await getRootSpecialty(PHYSICS)
  waitAnHour()
  // Goes straight to the stand, so the open editor still shows both services as unticked. Saving
  // the full list from its tree would remove them again; the save has to carry just the price and
  // the untick.
  onServer().addSpecialties(marina.id, [ARITHMETIC, UNTICKED_EARLIER])
  await validatePrice(TRIAL_LESSON, {price_from: 900})
  uncheckSpecialty(EXAM, false)

  expect(await save()).toBe('ok')
  expect(offered()).toEqual(expect.arrayContaining([ARITHMETIC, UNTICKED_EARLIER, TRIAL_LESSON]))
  expect(offered()).not.toContain(EXAM)
})

test('a service whose save got no answer can be taken out again', async () => {
  onServer().of(SAMPLE_ACCOUNTS.marina.id).refused.add(ARITHMETIC)
  await openMaths()
  await validatePrice(ARITHMETIC, {price_from: 900})
  stand().rules.add({name: 'savePrepServices', drop: 'after', times: 1})
  // No status comes back although the stand has stored the service. The untick below must
  // therefore be sent as a removal, even though the tree was loaded without this service.
  expect(await save()).toBeUndefined()
  expect(offered()).toContain(ARITHMETIC)

  uncheckSpecialty(ARITHMETIC, false)
  expect(await save()).toBe('ok')
  expect(offered()).not.toContain(ARITHMETIC)
})

test('a service whose save was given up, and which was then added on the site, stays', async () => {
  const {marina} = SAMPLE_ACCOUNTS
  onServer().of(marina.id).refused.add(ARITHMETIC)
  await openMaths()
  await validatePrice(ARITHMETIC, {price_from: 900})
  failNext('savePrepServices')
  await save()
  // Here the specialist cancels the attempt instead of unticking the service, which isn't a wish
  // to remove it. A later save about another service must leave alone what the site has added
  // since.
  resetSpecialties()
  onServer().addSpecialties(marina.id, [ARITHMETIC])
  await validatePrice(EXAM, {price_from: 900})
  await save()
  expect(offered()).toContain(ARITHMETIC)
})

// The last column is what `save` gives: undefined when no usable answer came, and the status
// itself when the server refused.
test.each([
  ['fails', () => failNext('savePrepServices'), undefined],
  ['is refused', () => answerNext('savePrepServices', {status: 'error'}), 'error'],
])('a save that %s keeps every change', async (_, arrange, status) => {
  await openMaths()
  await validatePrice(ARITHMETIC, {price_from: 900})
  const before = state()
  arrange()
  expect(await save()).toBe(status)
  // Lets delayed work run before the comparison, so that a late reset of the state would be
  // noticed. The single load counted below is the one from opening, as an unsuccessful save must
  // not reload.
  jest.runOnlyPendingTimers()
  expect(state()).toEqual(before)
  expect(sent('getRootSpecialties')).toHaveLength(1)
})

test('when the reload after a save fails, a later cancel and save undo nothing of it', async () => {
  await openMaths()
  await validatePrice(ARITHMETIC, {price_from: 900})
  uncheckSpecialty(EXAM, false)
  failNext('getRootSpecialties')
  expect(await save()).toBe('ok')
  // The reload failed, so this price can't come from a new tree: the editor has to enter what it
  // saved into the tree that it holds. The cancel that follows then returns to this saved state,
  // with the exam still unticked.
  expect(findNodeByIds(state().projects, [ARITHMETIC])).toMatchObject([{price: 900}])

  resetSpecialties()
  expect(state().selectedItems).not.toContain(EXAM)
  await save()
  expect(offered()).toContain(ARITHMETIC)
})

// 900 passes by itself, 300 only when insisted on, and 50 not even then. A price that passes waits
// to be saved and leaves no warning; one that fails leaves a warning and isn't kept for saving.
test.each([
  [900, false, true],
  [300, false, false],
  [300, true, true],
  [50, true, false],
])('the price %i, insisted on: %s, passes: %s', async (price_from, insists, passes) => {
  await openMaths()
  expect(await validatePrice(EXAM, {price_from}, insists)).toBe(passes)
  expect(state().pricesToSave).toEqual(passes ? {[EXAM]: {price_from}} : {})
  expect(state().priceWarnings).toEqual(passes ? {} : {[EXAM]: [expect.objectContaining({id: 'price_from'})]})
})

test('a tick takes the saved price, and keeps a pending one', async () => {
  await openMaths()
  checkSpecialty(EXAM)
  expect(state().pricesToSave[EXAM]).toMatchObject({price_from: 1800, edizm_id: '1'})
  await validatePrice(EXAM, {price_from: 900})
  // With 900 already pending, this tick must not fetch the saved 1800 again, nor mix its other
  // fields into the pending price.
  checkSpecialty(EXAM)
  expect(state().pricesToSave[EXAM]).toEqual({price_from: 900})
})

test.each<[string, () => Promise<unknown>]>([
  ['getSpecialtiesOverview', () => loadSpecialties()],
  ['getRootSpecialties', () => getRootSpecialties()],
  ['getFullTreeForSpecialtyById', () => getRootSpecialty(PHYSICS)],
  ['validatePrepService', () => validatePrice(EXAM, {price_from: 50})],
  ['savePrepServices', save],
  [SUGGESTS, () => loadSuggests('физика')],
])('the next account gets nothing of the editor, nor of a late answer to %s', async (name, start) => {
  const fresh = state()
  await openMaths()
  // Leaves a pending change, so that there is something to save and something that could leak to
  // the next account.
  uncheckSpecialty(TRIAL_LESSON, true)
  const request = await hold(name, () => start().catch(noop))
  // The account changes while the request is still held, so its answer arrives in a state that is
  // already empty and must leave it so.
  noteSessionChange()
  forgetAccount()
  await request.release()
  jest.runOnlyPendingTimers()
  expect(state()).toEqual(fresh)
  expect(SpecialtiesStack.stack).toEqual([])
})

test('the view screen shows the suggestions of its newest query', async () => {
  const older = await hold(SUGGESTS, () => loadSuggests('физика'))
  await loadSuggests('укулеле')
  await older.release()
  expect(state().suggests).toEqual([{id: '12103', title: 'Укулеле', is_specialty: false, parent_id: '121'}])
})

test('words that no service has in its name find the specialty that does such work', async () => {
  await loadSuggests('ремонт комп')
  expect(state().suggests?.map(({title}) => title)).toEqual(['Ремонт ноутбуков', 'Компьютерный мастер'])
})

test('a list asks at once for the first letters, then after a pause, and drops an older answer', async () => {
  SpecialtiesStack.add(MATHS)
  // Counts answers that have gone out: an entry has no status while it is held, and 0 when it was
  // dropped.
  const answered = () => stand().journal.entries.filter(({name, status}) => name === SUGGESTS && status)
  const older = await hold(SUGGESTS, () => search(MATHS, 'у'))
  search(MATHS, 'уку')
  jest.advanceTimersByTime(300)
  // Comes 300 ms after 'уку', before that query has been sent, and replaces it. The stand
  // therefore sees 'у' at once and 'укулеле' after the pause, but not 'уку'.
  search(MATHS, 'укулеле')
  jest.advanceTimersByTime(500)
  await until(getActiveSearchQuery)
  await older.release()
  await until(() => answered().length === 2)
  // One more exchange with the stand gives the older answer, released last, time to be handled
  // before the suggestions are checked.
  await loadSpecialties()

  expect(sent(SUGGESTS)).toEqual([{searchQuery: 'у'}, {searchQuery: 'укулеле'}])
  expect(state().specialtyInfoMap[MATHS]).toMatchObject({suggestions: [{id: '12103'}], isLoading: false})
  search(MATHS, '')
  expect(state().specialtyInfoMap[MATHS]?.suggestions).toEqual([])
  expect(getActiveSearchQuery()).toBeUndefined()
})
