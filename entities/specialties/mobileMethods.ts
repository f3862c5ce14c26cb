export interface SpecialtySuggest {
  id: number
  title: string
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getSpecialtiesSuggests: {data: {searchQuery: string}; answer: SpecialtySuggest[]}
  }
}
