import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

export const SpecialtiesService = {
  fetchSpecialtiesSuggests: apiV2RequestCreator('getSpecialtiesSuggests'),
}
