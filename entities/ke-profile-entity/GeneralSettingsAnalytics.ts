import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'

/** Each value is the old state and the new one, joined by a comma. */
type Change = {settings_code: string[]; settings_value: string[]}

export const GeneralSettingsAnalytics = eventTable({
  SettingsScreenOpen: event<{settings_section: string}>(),
  SettingsToggleChange: event<Change>(),
  SettingsTimeChange: event<Change>(),
  SettingsTakeBreakClick: bareEvent(),
  SettingsTakeBreakSubmit: event(),
  Logout: event<{prep_id: string}>(),
})
