import {SAMPLE_RECORDS, type StoredRecord} from './sampleRecords'

/** What the specialists tell of their education and experience. */
export function createRecords() {
  const byAccount = new Map(Object.entries(structuredClone(SAMPLE_RECORDS)))
  let lastId = 600
  const of = (accountId: string) => byAccount.get(accountId) ?? []

  return {
    of,
    remove: (accountId: string, id: number) =>
      void byAccount.set(
        accountId,
        of(accountId).filter(each => each.id !== id),
      ),

    /** One with an id takes the place of the former record. */
    save(accountId: string, {id = ++lastId, ...rest}: Omit<StoredRecord, 'id'> & {id?: number}) {
      const records = of(accountId)
      const saved = {id, ...rest}
      const isNew = !records.some(each => each.id === id)
      byAccount.set(
        accountId,
        isNew ? [...records, saved] : records.map(each => (each.id === id ? saved : each)),
      )
      return id
    },
  }
}
