/** An error item of the mobile API, as the app shows it. */
export interface RefusalItem {
  id?: number
  title?: string
  /** Written for the specialist. */
  detail?: string
  type?: 'err' | 'warn'
  compoundDetail?: string
}

/** An operation that throws this answers with an ordinary refusal and not with a fault of the stand. */
export class Refusal extends Error {
  constructor(
    readonly item: RefusalItem,
    readonly status = 200,
  ) {
    super(item.detail ?? item.title ?? 'Refused')
  }
}
