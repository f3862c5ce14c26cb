import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'

/** Each value is the old state and the new one, joined by a comma. */
type Change = {settings_code: string[]; settings_value: string[]}

export const GeneralSettingsAnalytics = eventTable({
  SettingsScreenOpen: event<{settings_section: string}>(),
  SettingsToggleChange: event<Change>(),
  SettingsTimeChange: event<Change>(),
  Logout: event<{prep_id: string}>(),

  // Nothing sends these.
  SettingsTakeBreakClick: bareEvent(),
  SettingsTakeBreakSubmit: event(),
})
