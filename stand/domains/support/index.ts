import type {CreateDomain} from '../../contract'

export const domain: CreateDomain = () => ({
  query: {supportFaqKeFormAvailable: () => false},
})
