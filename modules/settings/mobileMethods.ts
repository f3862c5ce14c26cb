import type {SettingsData, SettingsGroup} from './list/settingsRecords'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getProfileSettingsScreen: {answer: SettingsGroup}
    getProfileNotificationsOverview: {answer: unknown}
    /** The app knows these two only as names in the answers of the settings lists. */
    getNotificationSettingsScreen: {answer: SettingsGroup}
    saveNotificationSettings: {data: SettingsData}
  }
}
