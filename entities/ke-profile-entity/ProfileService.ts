import {apiV2RequestCreator as request} from '@vandro/network/mobileApi/apiV2RequestCreator'
import type {DataOf} from '@vandro/network/mobileApi/mobileContract'

export const saveWantsSetting = ({active, activationDate}: DataOf<'setPrepWants'>) =>
  request('setPrepWants')({active, activationDate})

const saveSettingsToggleState = (id: string, checked: boolean) => request('setToggleChecked')({id, checked})

const fetchProfileScreen = () => request('getProfileScreen')()

/** Each call gives the answer's data or throws the server's error. None logs or shows anything. */
export const ProfileService = {
  fetchProfile: (data: DataOf<'getProfile'> = {}) => request('getProfile')(data),
  fetchProfileScreen,
  fetchProfileContacts: () => request('getProfileContactsScreen')(),
  fetchProfileGeneralInfo: () => request('getProfileAboutScreen')(),
  saveProfileItem: ({p_id, id, text}: DataOf<'savePrepText'>) => request('savePrepText')({p_id, id, text}),
  saveSettingsToggleState,
  saveWantsSetting,
  restoreProfile: () => request('restoreProfile')(),
}

const namedMethod = (name: string) => request(name as 'namedByServer')

/** The calls of the settings side. They name no profile: the session says whose it is. */
export const SettingsProfileService = {
  loadSettingsGroup: <Group>(methodName: string) => namedMethod(methodName)({}) as Promise<Group>,
  saveSettings: (data: object, methodName: string) => namedMethod(methodName)(data),
  saveSettingsToggleState,
  saveProfileItem: (id: string, text: string) => request('savePrepText')({id, text}),
  confirmEmail: (moderationId: string) => request('confirmEmail')({moder_id: moderationId}),
  suspendProfile: (comment?: string) => request('suspendProfile')({comment}),
  getPpdocPreview: (ppdocId: string) => request('getPpdocPreview')({ppdocId, inBase64: true}),
  getProfileScreen: fetchProfileScreen,
}
