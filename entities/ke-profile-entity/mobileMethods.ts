import type {ProfileItemsScreen, ProfileRecord, ProfileScreenDescription} from './ProfileRecord'

interface EmailConfirmation {
  alert?: {title?: string; message?: string; buttonText?: string}
}

/** `result` is one of `SuspendProfileResponseResult`. */
type Outcome = {result?: string; message?: string} | undefined

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    /** The data describe the phone and the install. */
    getProfile: {data: Record<string, unknown>; answer: Omit<ProfileRecord, 'updatedFromBackend'> | undefined}
    getProfileScreen: {answer: ProfileScreenDescription}
    getProfileContactsScreen: {answer: ProfileItemsScreen}
    getProfileAboutScreen: {answer: ProfileItemsScreen}
    loadAvatar: {file: 'avatar'}
    /** `id` is the item's code. `error` tells the specialist why the text was refused. */
    savePrepText: {data: {p_id?: string; id: string; text?: string}; answer: {error?: string} | undefined}
    setToggleChecked: {data: {id: string; checked: boolean}}
    setPrepWants: {
      data: {active: boolean; activationDate?: string | null}
      answer: {success?: boolean} | undefined
    }
    suspendProfile: {data: {comment?: string}; answer: Outcome}
    restoreProfile: {answer: Outcome}
    /** `base64` is a whole "data:" address. */
    getPpdocPreview: {data: {ppdocId: string; inBase64: true}; answer: {base64: string} | undefined}
    confirmEmail: {data: {moder_id: string}; answer: EmailConfirmation | undefined}
    /** Stands for the methods that a group of settings names for its loading and saving. */
    namedByServer: {data: object}
  }
}
