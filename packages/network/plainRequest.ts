import {gqlRequest} from './gql/gqlRequest'
import type {GqlDocument} from './gql/gqlTypes'
import {apiV2RequestCreator} from './mobileApi/apiV2RequestCreator'
import type {AnswerOf, DataOf, MobileMethod} from './mobileApi/mobileContract'

/** A request as plain data: the phone can keep it, and the next start of the app still send it. */
export type PlainRequest<Answer = unknown> = (
  | {method: MobileMethod; data: object}
  | {document: string; variables: object}
) & {
  /** For the compiler alone. */
  answer?: Answer
}

export const mobileCall = <Method extends MobileMethod>(
  method: Method,
  data: DataOf<Method>,
): PlainRequest<AnswerOf<Method>> => ({method, data})

/** For a mutation of one field, whose value is the answer. */
export const mutationCall = <Data extends object, Variables extends object>(
  document: GqlDocument<Data, Variables>,
  variables: Variables,
): PlainRequest<Data[keyof Data]> => ({document, variables})

export async function sendPlain<Answer>(request: PlainRequest<Answer>): Promise<Answer> {
  const answer =
    'method' in request
      ? await apiV2RequestCreator(request.method)(request.data)
      : Object.values(await gqlRequest<object>(request.document, request.variables)())[0]
  return answer as Answer
}
