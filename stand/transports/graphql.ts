import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {
  buildSchema,
  type DocumentNode,
  type ExecutionResult,
  GraphQLError,
  type GraphQLObjectType,
  graphql,
  parse,
} from 'graphql'
import type {Anyone, Domain, Operation} from '../contract'
import type {Answer} from '../control/answering'
import {operationFor} from '../openToAll'
import {readForm} from './http'

const SCHEMA_FOLDER = join(__dirname, '../../gateway')

export const readSchema = () =>
  buildSchema(
    readdirSync(SCHEMA_FOLDER)
      .filter(name => name.endsWith('.graphql'))
      .map(name => readFileSync(join(SCHEMA_FOLDER, name), 'utf8'))
      .join('\n'),
  )

/** Executes documents against the schema in `gateway/`; the domains answer its root fields. */
export function createGateway(domains: Domain[], schema = readSchema()) {
  for (const domain of domains) {
    bind(schema.getQueryType(), domain.query)
    bind(schema.getMutationType(), domain.mutation)
  }

  return async (source: string, variableValues: Record<string, unknown>, caller: Anyone) => {
    const files = Object.values(variableValues).filter(value => value instanceof File)
    return answerOf(await graphql({schema, source, variableValues, contextValue: {...caller, files}}))
  }
}

export function answerOf({data, errors}: ExecutionResult): Answer {
  for (const {originalError} of errors ?? []) {
    // A plain Error is a fault of the stand itself and not an answer that a domain chose.
    if (originalError && !(originalError instanceof GraphQLError)) console.error(originalError)
  }
  return {status: 200, data: data ?? null, errors: errors?.map(({message, path}) => ({message, path}))}
}

interface GraphqlCall {
  query: string
  variables: Record<string, unknown>
}

/** Comes as JSON, or as a form when files go with it. Files are variables under the names of their parts. */
export async function readGraphqlCall(body: Buffer, contentType = ''): Promise<GraphqlCall> {
  if (!contentType.startsWith('multipart/')) {
    const {query, variables} = JSON.parse(String(body))
    return {query, variables: variables ?? {}}
  }
  const {query, variables, ...files} = Object.fromEntries(await readForm(body, contentType))
  return {query: String(query), variables: {...JSON.parse(String(variables ?? '{}')), ...files}}
}

/** The name under which the journal and the rules know a document. */
export function operationName(document: string): string {
  return findOperation(parse(document))?.name?.value ?? ''
}

const findOperation = (document: DocumentNode) =>
  document.definitions.find(definition => definition.kind === 'OperationDefinition')

function bind(type: GraphQLObjectType | null | undefined, operations: Record<string, Operation> = {}) {
  for (const [name, operation] of Object.entries(operations)) {
    const field = type?.getFields()[name]
    if (!field) throw new Error(`The schema in gateway/ has no root field "${name}"`)
    field.resolve = (_source, args, caller: Anyone) => {
      const answer = operationFor(caller, operation)
      if (!answer) throw new GraphQLError('Access denied')
      return answer(args)
    }
  }
}
