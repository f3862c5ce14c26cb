import {existsSync, readdirSync, readFileSync, writeFileSync} from 'node:fs'
import {basename, join} from 'node:path'
import {codegen} from '@graphql-codegen/core'
import * as schemaTypes from '@graphql-codegen/typescript'
import * as operationTypes from '@graphql-codegen/typescript-operations'
import {buildSchema, parse, printSchema} from 'graphql'
import upperFirst from 'lodash/upperFirst'
import {documentPlugin, fragmentsByName, textPlugin} from './documentPlugin'
import signatures from './signatures.json'

/** Writes the types and hooks of every GraphQL document of the app beside it, as `name.generated.ts`. */

const ROOT = join(__dirname, '../..')
const ROOMS_WITH_DOCUMENTS = ['app', 'modules', 'entities', 'libs', 'packages']
/** These get `name.text.generated.ts` as well. */
const FOLDERS_WITH_OWN_TRANSPORT = [
  join('entities', 'messenger'),
  join('libs', 'auth-widget'),
  join('libs', 'chat-widget-core'),
]
/**
 * These nest a union of many kinds several levels deep, so that generated types would run to gigabytes. They get only
 * their texts, and take their types from `name.types.ts`.
 */
const FILES_WITH_OWN_TYPES = [
  join('entities', 'ke-forms', 'protocol', 'keForm.graphql'),
  ...['records/fragments', 'messages/messages', 'sending/sending', 'live/live'].map(name =>
    join('libs', 'chat-widget-core', `${name}.graphql`),
  ),
]
const SCHEMA_TYPES = 'packages/network/schema.generated.ts'
const TYPES = {
  // The usual convention would rewrite a name such as "getKEProfile", and the document's line would miss its types.
  namingConvention: (name: string) => upperFirst(name),
  enumsAsTypes: true,
  skipTypename: true,
  useTypeImports: true,
  scalars: {ID: 'string', MvpWizardAmount: 'number | string', MessengerFilterEnum: 'string'},
}

const graphqlFilesIn = (folder: string) =>
  readdirSync(join(ROOT, folder), {recursive: true, encoding: 'utf8'})
    .filter(name => name.endsWith('.graphql'))
    .map(name => join(folder, name))
    .sort()

const read = (file: string) => readFileSync(join(ROOT, file), 'utf8')

async function generate() {
  const schemaText = graphqlFilesIn('gateway').map(read).join('\n')
  const schema = parse(printSchema(buildSchema(schemaText)))
  const files = ROOMS_WITH_DOCUMENTS.flatMap(graphqlFilesIn).map(location => ({
    location,
    document: parse(read(location)),
  }))
  const fragments = fragmentsByName(files.map(({document}) => document))

  const write = async (
    filename: string,
    options: Pick<Parameters<typeof codegen>[0], 'documents' | 'plugins' | 'pluginMap' | 'config'>,
  ) => {
    const text = await codegen({filename, schema, ...options})
    // A running bundler would translate a rewritten file again, and all that imports it.
    if (!existsSync(join(ROOT, filename)) || read(filename) !== text)
      writeFileSync(join(ROOT, filename), text)
  }

  await write(SCHEMA_TYPES, {
    config: TYPES,
    documents: [],
    plugins: [{schemaTypes: {}}],
    pluginMap: {schemaTypes},
  })

  async function writeDocuments(file: (typeof files)[number]) {
    const externalFragments = [...fragments.values()]
      .filter(node => !file.document.definitions.includes(node))
      .map(node => ({node, name: node.name.value, onType: node.typeCondition.name.value, isExternal: true}))
    // A document is validated with the fragments of this config, not with those of a plugin's own.
    const config = {...TYPES, externalFragments}
    const name = basename(file.location, '.graphql')
    const writeTexts = (options: {typesFrom: string; marksFragments?: boolean}) =>
      write(file.location.replace(/\.graphql$/, '.text.generated.ts'), {
        config,
        documents: [file],
        plugins: [{texts: {fragments, signatures, ...options}}],
        pluginMap: {texts: {plugin: textPlugin}},
      })

    if (FILES_WITH_OWN_TYPES.includes(file.location)) {
      return writeTexts({typesFrom: `./${name}.types`, marksFragments: true})
    }
    await write(file.location.replace(/\.graphql$/, '.generated.ts'), {
      config,
      documents: [file],
      plugins: [{operationTypes: {namespacedImportName: 'Types'}}, {documents: {fragments, signatures}}],
      pluginMap: {operationTypes, documents: {plugin: documentPlugin}},
    })
    if (FOLDERS_WITH_OWN_TRANSPORT.some(folder => file.location.startsWith(folder))) {
      await writeTexts({typesFrom: `./${name}.generated`})
    }
  }

  const faults: string[] = []
  for (const file of files)
    await writeDocuments(file).catch(({message}) => faults.push(`${file.location}: ${message}`))
  if (faults.length > 0) throw new Error(faults.join('\n'))
}

generate().catch(error => {
  console.error(`The GraphQL documents don't fit the schema in gateway/:\n${error.message}`)
  process.exit(1)
})
