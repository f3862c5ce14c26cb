/*
 * Plays the app's part against a fresh world in each test: show opens a form, send submits flat
 * answers, and the expectations look at the returned step and at what reached the stores. Most of
 * the cases concern repeated sending, where a lost answer makes the app submit the same step
 * twice. Small forms made on the spot test the step logic; the real complaint, review and
 * registration forms test what is left behind.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {createRecords} from '../experience/createRecords'
import {domain as orderCard} from '../orderCard'
import {createPortfolios} from '../portfolio/createPortfolios'
import {clientReview} from './clientReview'
import {createFormFiles} from './createFormFiles'
import {createForms} from './createForms'
import {input} from './elements'
import {registration} from './registration'

/**
 * Each call makes its own world, so answers and submitted forms don't leak between tests. The
 * world is returned too, for tests that look into other stores.
 */
function openForms() {
  const world = createWorld(() => {})
  const forms = world.use(createForms)
  const caller = {account: SAMPLE_ACCOUNTS.marina, token: 'marina', headers: {host: 'localhost'}}
  return {
    world,
    forms,
    show: (type: string) => forms.show({type, refId: 1}, null, caller),
    send: (type: string, values: Record<string, string>) => {
      // Every answer goes out as a string node, as typed text would.
      const nodes = Object.entries(values).map(([nodeId, s]) => ({nodeId, type: 'STRING', s}))
      return forms.submit({type, refId: 1}, nodes, caller)
    },
  }
}

// The end of a form has to be repeatable: equal nodes get an equal answer without a second
// onSubmitted, while changed nodes run it again with the earlier steps' values kept.
test('a last step that is sent again after a lost answer ends the form once more, and does nothing twice unless it was changed', () => {
  const {forms, show, send} = openForms()
  const received: unknown[] = []
  forms.add('TWO_STEPS', {
    steps: () => ['name', 'story'].map(id => ({id, elements: []})),
    onSubmitted: ({values}) => void received.push(values),
  })
  show('TWO_STEPS')
  send('TWO_STEPS', {name: 'Анна'})
  const end = send('TWO_STEPS', {story: 'Шью'})
  expect(end.status).toBe('SUBMITTED')
  expect(send('TWO_STEPS', {story: 'Шью'})).toEqual(end)
  expect(received).toEqual([{name: 'Анна', story: 'Шью'}])

  // Changed before it was sent again.
  expect(send('TWO_STEPS', {story: 'Шью и крою'}).status).toBe('SUBMITTED')
  expect(received.at(-1)).toEqual({name: 'Анна', story: 'Шью и крою'})

  // Opening the form starts it over, so the nodes that ended it a moment ago now leave it in
  // progress.
  show('TWO_STEPS')
  expect(send('TWO_STEPS', {story: 'Шью'})).toMatchObject({status: 'IN_PROGRESS', step: {stepId: 'story'}})
})

test('a step that is sent again after a lost answer is not taken for the next one', () => {
  const {forms, show, send} = openForms()
  const received: unknown[] = []
  forms.add('MARK', {
    steps: () => ['mark', 'comment'].map(id => ({id, elements: []})),
    onSubmitted: ({values}) => void received.push(values),
  })
  show('MARK')
  // The repeated mark must neither skip the comment step nor be stored as its answer, and the
  // later "bad" replaces "good".
  for (const mark of ['good', 'good', 'bad'])
    expect(send('MARK', {mark})).toMatchObject({status: 'IN_PROGRESS', step: {stepId: 'comment'}})
  send('MARK', {comment: 'Не заплатил'})
  expect(received).toEqual([{mark: 'bad', comment: 'Не заплатил'}])
})

test('spaces are no answer to a required question', () => {
  const {forms, show, send} = openForms()
  forms.add('NAME', {steps: () => [{id: 'name', elements: [input('name', 'Имя', {isRequired: true})]}]})
  show('NAME')
  // The error sits somewhere inside the nested step, so the whole answer is searched as text.
  expect(JSON.stringify(send('NAME', {name: '  '}))).toContain('Заполните это поле')
  expect(send('NAME', {name: 'Анна'}).status).toBe('SUBMITTED')
})

test('a complaint needs a reason and ends with a word', () => {
  const {world, forms, show, send} = openForms()
  // Called for its side effect: the complaint form is not added in this test, yet can be shown
  // afterwards.
  orderCard(world)
  show('ORDER_COMPLAINT')
  expect(JSON.stringify(send('ORDER_COMPLAINT', {reason: ''}))).toContain('Выберите причину')
  // A refused answer must not be counted as submitted.
  expect(forms.submitted).toEqual([])

  const end = send('ORDER_COMPLAINT', {reason: 'spam'})
  expect(end).toMatchObject({status: 'SUBMITTED', step: {stepId: 'farewell'}})
  expect(end.actions).toBeUndefined()
  expect(forms.submitted).toHaveLength(1)
})

test('who has reviewed a client reads so, and the review stays', () => {
  const {world, forms, show, send} = openForms()
  forms.add('CLIENT_REVIEW', clientReview(world))
  show('CLIENT_REVIEW')
  send('CLIENT_REVIEW', {mark: 'good'})
  send('CLIENT_REVIEW', {comment: 'Всё'})
  // The changed comment has to replace the first one, which is why a single review is expected
  // below.
  send('CLIENT_REVIEW', {comment: 'Всё хорошо'})

  expect(show('CLIENT_REVIEW').step?.stepId).toBe('reviewed')
  // Sending the "reviewed" step carries no values and must leave the stored review as it was.
  send('CLIENT_REVIEW', {})
  const {reviews} = world.use(createOrderHistory).of(SAMPLE_ACCOUNTS.marina.id)
  expect([...reviews.values()]).toMatchObject([{isPositive: true, text: 'Всё хорошо'}])
})

test('what a registration tells of former work is in the profile', async () => {
  const {world} = openForms()
  // A copy, because onSubmitted writes the name and state into the account it is given.
  const account = {...SAMPLE_ACCOUNTS.registering}
  const works = world.use(createFormFiles).add(account.id, new File(['work'], 'work.jpg'))
  const values = {name: 'Анна Ветрова', works, 'employer.1': 'Водоканал', 'since.1': '2019-03-01'}
  // Calls the handler directly, past the steps and their checks, with ids numbered as the first
  // copy of a job.
  registration(world).onSubmitted?.({account, values, type: '', refId: '', site: '', nodes: []})
  // The photo is added without being awaited, so the test lets pending work finish before it
  // looks.
  await new Promise(setImmediate)

  expect(world.use(createRecords).of(account.id)).toMatchObject([
    {sectionType: 'exp', text: 'Водоканал', years: {start: 2019}},
  ])
  expect(world.use(createPortfolios).of(account.id).photos).toHaveLength(1)
})
