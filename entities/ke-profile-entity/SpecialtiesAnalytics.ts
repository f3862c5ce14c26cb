import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'

export const SpecialtiesAnalytics = eventTable({
  Open: event<{
    profile_services_cnt: number
    profile_services_sale: string
    profile_services_sft_status: string
  }>('ProfileServicesOpen'),
  Add: bareEvent('ProfileServicesAdd'),
  Edit: bareEvent('ProfileServicesEdit'),
  /** Nothing sends it. */
  ShowMore: bareEvent('ProfileServicesShowMore'),
  SaleEdit: bareEvent('ProfileServicesSaleEdit'),
  SaleSubmit: event<{sale_value: string; sale_text: string}>('ProfileServicesSaleSubmit'),
  SearchOpen: bareEvent('ProfileServicesSearchOpen'),
  SearchSubmit: event<{search_hint_index: number; search_query_text: string; pservice_id: string | number}>(
    'ProfileServicesSearchSubmit',
  ),
  SearchCancel: event<{search_query_text: string}>('ProfileServicesSearchCancel'),
})
