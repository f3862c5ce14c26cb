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

    /** One with an id takes the place of the former record, unless that has been deleted meanwhile. */
    save(accountId: string, {id: formerId, ...rest}: Omit<StoredRecord, 'id'> & {id?: number}) {
      const records = of(accountId)
      const saved = {...rest, id: formerId ?? ++lastId}
      byAccount.set(
        accountId,
        formerId ? records.map(each => (each.id === formerId ? saved : each)) : [...records, saved],
      )
      return saved.id
    },
  }
}
