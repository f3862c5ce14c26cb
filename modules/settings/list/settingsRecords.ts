export interface SettingToggle {
  code: string
  title: string
  checked: boolean
}

/** A row of a settings list. */
export interface SettingItem {
  /** One of `SettingItemType`; the server may send others. */
  type: string
  code: string
  title: string
  text?: string

  // A switch.
  checked?: boolean
  enabled?: boolean
  /** Tells why the switch is locked. */
  disabledDialog?: {title?: string; msg?: string; positive?: string}

  // A time range: "09:00".
  from?: string
  to?: string

  // A nested list.
  loadMethodName?: string

  // Switches on a screen of their own.
  toggleList?: SettingToggle[]
  description?: string
  /** At least one of them must stay on. */
  required?: boolean
  requiredText?: string
}

export interface SettingsGroup {
  items?: SettingItem[]
  /** A list without one can save only its switches. */
  saveMethodName?: string
}

export interface TimeRange {
  from: string
  to: string
}

/** What a save method takes, by the codes of the rows. */
export type SettingsData = Record<string, boolean | TimeRange | {toggles: Record<string, boolean>}>

/** How the analytics name the change of a switch: "0,1". */
export const toggleChangeText = (wasOn: boolean | undefined, isOn: boolean) =>
  `${wasOn ? 1 : 0},${isOn ? 1 : 0}`
