import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {Kind, parse} from 'graphql'
import {loadDomains} from './domains'
import {createWorld} from './world'

const ROOMS = ['app', 'modules', 'entities', 'libs', 'packages']

/** Declared, but nothing that a specialist can do sends them. */
const NEVER_SENT = [
  // Only a type, for the methods that the settings lists name.
  'namedByServer',
  // No wallet is ever offered as a way to pay.
  'convertAmount',
  'validateAppleUrl',
  // No screen shows the history by months.
  'getTransactionsHistory',
]

const world = createWorld(() => {})
const domains = loadDomains().map(createDomain => createDomain(world))

/** The texts of the app's files whose names end so. */
const appFiles = (ending: string) =>
  ROOMS.map(room => join(__dirname, '..', room)).flatMap(folder =>
    readdirSync(folder, {recursive: true, encoding: 'utf8'})
      .filter(path => path.endsWith(ending))
      .map(path => readFileSync(join(folder, path), 'utf8')),
  )

const declaredMethods = () =>
  appFiles('mobileMethods.ts').flatMap(text => {
    const members = text.match(/interface MobileMethods \{(.*?)\n {2}\}/s)?.[1]
    return members?.match(/(?<=^ {4})\w+(?=:)/gm) ?? []
  })

const rootFields = (kind: string) =>
  appFiles('.graphql')
    .flatMap(text => parse(text).definitions)
    .flatMap(node =>
      node.kind === Kind.OPERATION_DEFINITION && node.operation === kind ? node.selectionSet.selections : [],
    )
    .map(selection => (selection.kind === Kind.FIELD ? selection.name.value : selection.kind))

// The types hold the shape of a request and of its answer, but not that anybody answers it.
test.each([
  ['mobile', declaredMethods],
  ['query', rootFields],
  ['mutation', rootFields],
] as const)('every %s request of the app has a domain that answers it', (kind, namesOf) => {
  const names = namesOf(kind)
  const known = [...domains.flatMap(domain => Object.keys(domain[kind] ?? {})), ...NEVER_SENT]
  expect(names).not.toEqual([])
  expect(names.filter(name => !known.includes(name))).toEqual([])
})
