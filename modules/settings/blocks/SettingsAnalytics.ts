// No screen reaches this: the settings report by `GeneralSettingsAnalytics`.
import {event, eventTable} from '@vandro/analytics/events/eventTable'

export const SettingSectionsNames = {
  Main: 'main',
  Org: 'org',
  Contacts: 'contacts',
  Details: 'details',
} as const

export const SettingDataTypeNames = {Details: 'details'} as const

export const SettingsAnalytics = eventTable({
  SettingsDataAdd: event(),
  SettingsDataEdit: event(),
  SettingsDataSearchInput: event(),
  SettingsDataSearchSubmit: event(),
  SettingsDataInput: event(),
  SettingsDataSubmitSuccess: event(),
  SettingsDataSubmitError: event(),
})
