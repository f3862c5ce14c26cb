import type {GqlErrorItem} from './gqlErrors'

/** A document's text. A generated one also tells the compiler what it takes and what it gives. */
export type GqlDocument<Data = unknown, Variables = object> = string & {
  readonly types?: {data: Data; variables: Variables}
}

export interface GqlAnswer<Data> {
  data?: Data | null
  errors?: GqlErrorItem[]
}
