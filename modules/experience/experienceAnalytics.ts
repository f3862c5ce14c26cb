import {event, eventTable} from '@vandro/analytics/events/eventTable'
import type {OioEditableRecord, OioRecordStatusType, RecordId, SectionType} from './records/OioRecord'

/** What the reports call the sections. */
export const PROFILE_EXPERIENCE_TYPES = {
  edu: 'education',
  exp: 'experience',
  ach: 'achievements',
  self: 'self',
  misc: 'misc',
} satisfies Record<SectionType, string>

type Id = {profile_experience_id?: RecordId}
type Type = {profile_experience_type: string}
type Status = {profile_experience_status?: OioRecordStatusType}

export const ProfileOioAnalytics = eventTable({
  ProfileExperienceOpen: event<{
    profile_experience_ids: RecordId[]
    profile_experience_types: string[]
    profile_experience_statuses: OioRecordStatusType[]
  }>(),
  ProfileExperienceShowMore: event<Type>(),
  ProfileExperienceAdd: event<Type>(),
  ProfileExperienceEdit: event<Id & Type & Status>(),
  ProfileExperienceEditingClose: event<Id>(),
  ProfileExperienceEditingDelete: event<Id & Type & Status>(),
  ProfileExperienceEditingDeleteCancel: event<Id & Type & Status>(),
  ProfileExperienceEditingDeleteConfirm: event<Id & Type & Status>(),
  ProfileExperienceEditingSubmitSuccess: event<Id & Type>(),
  ProfileExperienceEditingSubmitError: event<Id & Type & {errors: string[]}>(),
})

/** A new record has no id, and the parameter is left out. */
export const idParam = ({id}: OioEditableRecord): Id => (id ? {profile_experience_id: id} : {})

export const typeParam = (sectionType: SectionType): Type => ({
  profile_experience_type: PROFILE_EXPERIENCE_TYPES[sectionType],
})

export const recordParams = (record: OioEditableRecord) => ({
  ...idParam(record),
  ...typeParam(record.sectionType),
  profile_experience_status: record.status?.type,
})
