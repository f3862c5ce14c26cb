import type {CreateDomain} from '../../contract'

export const domain: CreateDomain = () => ({
  // Nothing reads the positions back; the journal keeps them.
  mobile: {setCoords: () => ({})},
})
