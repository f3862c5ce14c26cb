export {SettingDataTypeNames, SettingSectionsNames, SettingsAnalytics} from './blocks/SettingsAnalytics'
export {
  useEntireProfileSettingsData,
  useGeneralSettings,
  usePinfsBlocks,
  useYourDataSettings,
} from './blocks/settingsBlocks'
export {BdtEditScreen} from './info/BdtEditScreen'
export {ProfileInfoEditScreen, ProfileInfoEditScreenWrap} from './info/ProfileInfoEditScreen'
export {ProfileInfoScreen} from './info/ProfileInfoScreen'
export {SettingsScreen, SettingsScreenWrap} from './list/SettingsScreen'
export {
  getPinfType,
  isCustomField,
  isPinfField,
  isPrepAnketaToggleIdEnum,
  isToggleField,
  PrepAnketaFieldCodes,
  PrepAnketaTypenames,
} from './questionnaire/fieldKinds'
export {SELECT_PINF_MODAL, SelectPinfModal} from './questionnaire/SelectPinfModal'
export {usePinfData} from './questionnaire/usePinfData'
export {usePinfSubmit} from './questionnaire/usePinfSubmit'
export {ProfileItem} from './rows/ProfileItem'
export {SwitchItem} from './rows/SwitchItem'
export {ToggleListSettingsScreen, ToggleListSettingsScreenWrap} from './toggleList/ToggleListSettingsScreen'
export {WantsScreen, WantsScreenWrap} from './wants/WantsScreen'
