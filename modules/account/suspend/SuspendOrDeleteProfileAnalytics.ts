import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'
import type {Intent} from './stepDescription'

interface Removal {
  profile_remove_type: Intent
  prep_id: string
}

export const SuspendOrDeleteProfileAnalytics = eventTable({
  ProfileRemoveOpen: event<{prep_id: string}>(),
  ProfileRemoveReasonOpen: event<Removal>(),
  ProfileRemoveReasonSubmit: event<Removal & {profile_remove_reason: string}>(),
  ProfileRemoveWarningOpen: event<Removal>(),
  ProfileRemoveAlternativeClick: event<Removal>(),
  ProfileRemoveConfirm: event<Removal>(),
  ProfileRemoveSuccess: event<Removal>(),
  ProfileRemoveError: event<Removal>(),
  ProfileRestoreClick: bareEvent(),
})
