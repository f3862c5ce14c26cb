// No screen reaches this: the settings load by `useSettingsGroup`.
import {useQuery} from '@tanstack/react-query'
import {$$_startPerf, $$_stopPerf, PerfKeysNotifications} from '@vandro/analytics/performance'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

const NotificationsService = {getNotificationOverview: apiV2RequestCreator('getProfileNotificationsOverview')}

async function fetchNotificationsOverview() {
  $$_startPerf(PerfKeysNotifications.GetNotificationsOverviewRequest)
  try {
    return await NotificationsService.getNotificationOverview()
  } catch (error) {
    logger.error({msgData: {error}}, `${LogTags.Notifications} fetchNotificationsOverview error`)
    throw error
  } finally {
    $$_stopPerf(PerfKeysNotifications.GetNotificationsOverviewRequest)
  }
}

const useGetProfileNotificationsOverviewQuery = () =>
  useQuery({queryKey: ['getProfileNotificationsOverview'], queryFn: fetchNotificationsOverview, retry: false})

export function useNotificationsActions() {
  const {data, isFetching, refetch} = useGetProfileNotificationsOverviewQuery()

  const fetchOverview = () =>
    refetch({throwOnError: true}).catch(error => {
      logger.error({error, tags: [DomainEnum.KE_PROFILE]}, 'fetchNotificationsOverview error')
      throw error
    })

  return {overview: data, isFetching, fetchOverview}
}
