import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

const confirmEmail = apiV2RequestCreator('confirmEmail')

export const ProfileService = {
  confirmEmail: (moderationId: string) => confirmEmail({moder_id: moderationId}),
}
