import {queryOptions, useQuery} from '@tanstack/react-query'
import {queryCache, reloadShown} from '@vandro/ke-common/loading/queryCache'
import type {OioRecord, RecordId, SectionType} from './OioRecord'
import {ProfileOioService} from './ProfileOioService'
import {groupRecords} from './recordRules'

export const OioRecords = queryOptions({
  queryKey: ['@@zelko/profile/OIO'],
  queryFn: () => ProfileOioService.getOiOScreen(),
})

/** For every screen that shows the records, so it also works after the one that changed them has gone. */
export const reloadRecords = () => reloadShown(OioRecords)

/** Shows a saved change at once: the load after it may fail. A record for which it gives nothing is gone. */
export const changeShownRecord = (id: RecordId, change: (record: OioRecord) => OioRecord | undefined) =>
  queryCache.setQueryData(
    OioRecords.queryKey,
    screen =>
      screen && {
        ...screen,
        sections: screen.sections.map(section => ({
          ...section,
          records: section.records.flatMap(record => (record.id === id ? (change(record) ?? []) : record)),
        })),
      },
  )

export function useOioData() {
  const {data = null, isPending} = useQuery(OioRecords)
  return {isLoading: isPending, data}
}

export function useDetailsOioBySectionType(sectionType: SectionType) {
  const {isLoading, data} = useOioData()
  const rawSection = data?.sections.find(section => section.sectionType === sectionType) ?? null
  return {
    isLoading,
    data: rawSection && groupRecords(rawSection.records),
    rawSection,
    refetch: () => queryCache.invalidateQueries(OioRecords),
  }
}
