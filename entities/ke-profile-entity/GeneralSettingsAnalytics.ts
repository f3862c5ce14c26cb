import {event, eventTable} from '@vandro/analytics/events/eventTable'

export const GeneralSettingsAnalytics = eventTable({Logout: event<{prep_id: string}>()})
