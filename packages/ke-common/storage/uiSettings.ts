import {JsonStorage} from './JsonStorage'

const UI_SETTINGS_KEY = 'ui_settings'

export interface UISettingsRecord {
  /** Draws the kit in its highlight mode. */
  uikitHighlight?: boolean
}

// Installed apps hold the settings encoded twice, as JSON text inside the JSON storage.
export async function loadUISettings(): Promise<UISettingsRecord | null> {
  try {
    const text = await JsonStorage.read(UI_SETTINGS_KEY, '')
    return text ? JSON.parse(text) : null
  } catch (cause) {
    throw new Error('Не получилось загрузить настройки UI из локального хранилища', {cause})
  }
}

export async function updateUISettings(settings: UISettingsRecord) {
  try {
    await JsonStorage.saveItem(UI_SETTINGS_KEY, JSON.stringify(settings))
  } catch (cause) {
    throw new Error('Не получилось сохранить настройки', {cause})
  }
}
