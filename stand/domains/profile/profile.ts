/** What the marketplace knows of a specialist. Other domains read the record and change it. */
export interface Profile {
  id: string
  name: string
  fullName: string
  gender: 'female' | 'male'
  email: string
  phone: string
  avatar: string
  balance: number
  bonuses: Bonus[]
  /** 1 works, -3 is suspended. */
  activ: number
  /** 1 takes new orders, -1 takes none, -2 can't choose. */
  wants: number
  isInRegistration: boolean
  activStatus: string
  banType: string | null
  rating: number | null
  reviewsCount: number
  badges: string[]
  isHighlyPraised: boolean
  verification: Verification
  about: string
  notices: Notice[]
  startModal: StartModal | null
}

export interface Notice {
  id: 'AVATAR_AI'
  title: string
  description: string
  confirm: {text: string; actionId: 'CONFIRM'}
  cancel: {text: string; actionId: 'CANCEL'}
}

/** A window that the app shows on every so many of its starts. */
export interface StartModal {
  title: string
  blocks?: object[]
  button: {text: string; action: string}
  frequency_of_occurrence?: number
}

export interface Bonus {
  count: number
  burnsInDays: number
}

export type Verification =
  {state: 'passed'} | {state: 'none'} | {state: 'nameDiffers'; nameInPassport: string}
