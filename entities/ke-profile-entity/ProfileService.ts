import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

interface EmailConfirmation {
  alert?: {title?: string; message?: string; buttonText?: string}
}

const confirmEmail = apiV2RequestCreator<EmailConfirmation | undefined, {moder_id: string}>('confirmEmail')

export const ProfileService = {
  confirmEmail: (moderationId: string) => confirmEmail({moder_id: moderationId}),
}
