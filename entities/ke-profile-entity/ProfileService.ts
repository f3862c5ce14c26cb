import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

const confirmEmail = apiV2RequestCreator('confirmEmail')
const getPpdocPreview = apiV2RequestCreator('getPpdocPreview')

export const ProfileService = {
  getPpdocPreview: (ppdocId: string) => getPpdocPreview({ppdocId, inBase64: true}),
  confirmEmail: (moderationId: string) => confirmEmail({moder_id: moderationId}),
}
