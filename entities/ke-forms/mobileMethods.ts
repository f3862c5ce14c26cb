export interface SuggestParams {
  code?: 'special_tags' | 'registrationRegions'
  term: string
  lastSelectId?: string
  selectedIds: string[]
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    saveKEFormFile: {
      data: {type: string; stepId: string; prefix: string; elementId: string}
      file: 'file'
      answer: {ppdocId?: string | number} | undefined
    }
    loadAvatarRegistration: {
      data: {new_registration: '1'}
      file: 'avatar'
      answer: {errors?: {message: string}[]} | undefined
    }
    getSuggest: {data: SuggestParams; answer: {suggestions: {label: string; value: string | number}[]}}
  }
}
