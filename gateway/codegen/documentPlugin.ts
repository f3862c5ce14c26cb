import {createHash} from 'node:crypto'
import type {PluginFunction} from '@graphql-codegen/plugin-helpers'
import {
  type DocumentNode,
  type FragmentDefinitionNode,
  Kind,
  type OperationDefinitionNode,
  print,
  visit,
} from 'graphql'
import upperFirst from 'lodash/upperFirst'

export interface DocumentPluginConfig {
  /** Every fragment of the app by name: a document may spread one that stands in another file. */
  fragments: Map<string, FragmentDefinitionNode>
  /** Values by operation name, for a gateway that already knows a document by others than these. */
  signatures: Record<string, {hash: string; devHash: string}>
  /** Each fragment opens with a mark of its own, as the gateway knows those of the forms. */
  marksFragments?: boolean
}

/** A name stands for one fragment in the whole app: otherwise a document would silently ask for another's fields. */
export function fragmentsByName(documents: DocumentNode[]): DocumentPluginConfig['fragments'] {
  const fragments = new Map<string, FragmentDefinitionNode>()
  for (const node of documents.flatMap(({definitions}) => definitions)) {
    if (node.kind !== Kind.FRAGMENT_DEFINITION) continue
    if (fragments.has(node.name.value)) throw new Error(`Two fragments are named ${node.name.value}.`)
    fragments.set(node.name.value, node)
  }
  return fragments
}

const DOCUMENTS = '@vandro/network/gql/gqlDocuments'

/** For each kind of operation: the function that makes its exports, and their names beside the document's. */
const KINDS = {
  query: {
    runtime: 'gqlQuery',
    from: DOCUMENTS,
    names: (name: string) => [`use${name}Query`, `useInfinite${name}Query`],
  },
  mutation: {runtime: 'gqlMutation', from: DOCUMENTS, names: (name: string) => [`use${name}Mutation`]},
  subscription: {
    runtime: 'gqlSubscription',
    from: '@vandro/network/rtp/gqlSubscription',
    names: (name: string) => [`subscribe${name}Subscription`],
  },
}

/** For each operation one line: the shared runtime makes the document's hooks, key and fetcher. */
export const documentPlugin: PluginFunction<DocumentPluginConfig> = (_schema, documents, config) => {
  const operations = documents.flatMap(({document}) => document?.definitions.filter(isOperation) ?? [])
  const kinds = new Set(operations.map(({operation}) => KINDS[operation]))
  return {
    prepend: [
      "import type * as Types from '@vandro/network/schema.generated'",
      ...[...kinds].map(({runtime, from}) => `import {${runtime}} from '${from}'`),
    ],
    content: operations.map(operation => exportLine(operation, config)).join('\n'),
  }
}

/**
 * The same documents as bare texts, and each fragment alone, for code that has a transport of its own and has to load
 * without React. Their types are those of the file that `documentPlugin` writes.
 */
export const textPlugin: PluginFunction<DocumentPluginConfig & {typesFrom: string}> = (
  _schema,
  documents,
  config,
) => {
  const definitions = documents.flatMap(({document}) => document?.definitions ?? [])
  const operations = definitions.filter(isOperation).map(operation => {
    const type = `Types.${typeOf(operation)}`
    const text = JSON.stringify(documentText(operation, config))
    return `export const ${nameOf(operation)}Document: GqlDocument<${type}, ${type}Variables> = ${text}`
  })
  const fragments = definitions
    .filter(node => node.kind === Kind.FRAGMENT_DEFINITION)
    .map(node => `export const ${node.name.value}FragmentDoc = ${JSON.stringify(print(node))}`)
  return {
    prepend: [
      "import type {GqlDocument} from '@vandro/network/gql/gqlTypes'",
      `import type * as Types from '${config.typesFrom}'`,
    ],
    content: [...operations, ...fragments].join('\n'),
  }
}

function exportLine(operation: OperationDefinitionNode, config: DocumentPluginConfig) {
  const name = nameOf(operation)
  const {runtime, names} = KINDS[operation.operation]
  const type = typeOf(operation)
  const text = documentText(operation, config)
  const key = operation.operation === 'subscription' ? `subscribe${name}Subscription__${sha1(text)}` : name
  return `export const [${[`${name}Document`, ...names(name)].join(', ')}] = ${runtime}<${type}, ${type}Variables>('${key}', ${JSON.stringify(text)})`
}

/** The first line is the mark by which the gateway knows the document; the fragments follow the operation. */
function documentText(operation: OperationDefinitionNode, config: DocumentPluginConfig) {
  const fragments = [...spreadFragments(operation, config.fragments)].map(node => print(node))
  const text = [
    print(operation),
    ...(config.marksFragments ? fragments.map(text => marked(text)) : fragments),
  ].join('\n\n')
  return marked(text, config.signatures[nameOf(operation)])
}

const marked = (text: string, {hash, devHash} = {hash: sha1(text), devHash: sha1(`dev:${text}`)}) =>
  `#zlkrtkn:rke:${hash}:${devHash}\n\n${text}`

function spreadFragments(
  start: OperationDefinitionNode,
  fragments: DocumentPluginConfig['fragments'],
): Set<FragmentDefinitionNode> {
  const found = new Set<FragmentDefinitionNode>()
  const search = (node: OperationDefinitionNode | FragmentDefinitionNode) =>
    visit(node, {
      FragmentSpread({name}) {
        const fragment = fragments.get(name.value)
        if (!fragment) throw new Error(`${nameOf(start)} spreads an unknown fragment: ${name.value}`)
        if (found.has(fragment)) return
        found.add(fragment)
        search(fragment)
      },
    })
  search(start)
  return found
}

function nameOf(operation: OperationDefinitionNode) {
  if (!operation.name) throw new Error('Every operation needs a name.')
  return operation.name.value
}

const typeOf = (operation: OperationDefinitionNode) =>
  upperFirst(nameOf(operation)) + upperFirst(operation.operation)
const isOperation = (node: DocumentNode['definitions'][number]) => node.kind === Kind.OPERATION_DEFINITION
const sha1 = (text: string) => createHash('sha1').update(text).digest('hex')
