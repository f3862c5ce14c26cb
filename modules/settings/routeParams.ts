/*
 * Adds the params of the settings screens and the payloads of their modals to the interfaces of
 * the navigation package. The imports make this a module, so the declaration merges with the
 * package's types and doesn't replace them.
 */
import type {ProfileItemRecord} from '~/entities/ke-profile-entity'
import type {SettingItem, SettingToggle} from './list/settingsRecords'
import type {SelectPinfProps} from './questionnaire/SelectPinfModal'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    /** The route has defaults for all three: those of the main list. */
    SettingsScreen: {title?: string; code?: string; loadMethodName?: string}
    toggleListSettingsScreen: {
      /**
       * Optional, so the screen has to cope without it: it logs an error and shows nothing.
       */
      item?: SettingItem
      saveMethodName?: string
      onSaved?: (toggleList: SettingToggle[]) => void
    }
    profileInfoScreen: {title?: string; preopenedSectionCode?: string}
    ProfileInfoEdit: {item: ProfileItemRecord; onSuccess?: () => void}
    bdtEditor: {item: ProfileItemRecord}
  }
  interface PortalPayloads {
    SelectPinfModal: SelectPinfProps
    PinfListModal: {pinfGroupCode: string}
  }
}
