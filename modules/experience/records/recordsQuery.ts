import {useQuery} from '@tanstack/react-query'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import type {SectionType} from './OioRecord'
import {ProfileOioService} from './ProfileOioService'
import {groupRecords} from './recordRules'

const queryKey = ['@@zelko/profile/OIO']

/** For every screen that shows the records, so it also works after the one that changed them has gone. */
export const refetchRecords = () => queryCache.invalidateQueries({queryKey})

export function useOioData() {
  const {data = null, isPending} = useQuery({queryKey, queryFn: () => ProfileOioService.getOiOScreen()})
  return {isLoading: isPending, data}
}

export function useDetailsOioBySectionType(sectionType: SectionType) {
  const {isLoading, data} = useOioData()
  const rawSection = data?.sections.find(section => section.sectionType === sectionType) ?? null
  return {
    isLoading,
    data: rawSection && groupRecords(rawSection.records),
    rawSection,
    refetch: refetchRecords,
  }
}
