import type {ProfileRecord, ProfileScreenDescription} from './ProfileRecord'

interface EmailConfirmation {
  alert?: {title?: string; message?: string; buttonText?: string}
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    /** The data describe the phone and the install. */
    getProfile: {data: Record<string, unknown>; answer: Omit<ProfileRecord, 'updatedFromBackend'> | undefined}
    getProfileScreen: {answer: ProfileScreenDescription}
    /** `base64` is a whole "data:" address. */
    getPpdocPreview: {data: {ppdocId: string; inBase64: true}; answer: {base64: string} | undefined}
    confirmEmail: {data: {moder_id: string}; answer: EmailConfirmation | undefined}
  }
}
