import meanBy from 'lodash/meanBy'
import type {StartModalDescription} from '~/entities/ke-profile-entity/ProfileRecord'
import type {Review} from './sampleReviews'

/** What the marketplace knows of a specialist. Other domains read the record and change it. */
export interface Profile {
  id: string
  name: string
  fullName: string
  gender: 'female' | 'male'
  email: string
  phone: string
  avatar: string
  /** The smallest step of a top-up. */
  minBalanceUnit: number
  /** As at the start; the ledger tells what was earned and spent since. */
  bonuses: Bonus[]
  /** 1 works, -3 is suspended. */
  activ: number
  /** 1 takes new orders, -1 takes none, -2 can't choose. */
  wants: number
  /** The day on which a pause ends: "2026-03-05". */
  activdate?: string
  isInRegistration: boolean
  isOrg: boolean
  activStatus: string
  banType: string | null
  /** By clients, the newest first. */
  reviews: Review[]
  badges: string[]
  isHighlyPraised: boolean
  verification: Verification
  about: string
  notices: Notice[]
  startModal: StartModalDescription | null
}

/** The mean mark of a specialist who has any. */
export const ratingOf = ({reviews}: Profile) => (reviews.length ? meanBy(reviews, 'mark') : null)

interface Notice {
  id: 'AVATAR_AI' | 'ABOUT_SUGGESTION' | 'PHOTO_ADVICE'
  title: string
  description: string
  confirm?: {text: string; actionId: 'CONFIRM'}
  cancel?: {text: string; actionId: 'CANCEL'}
  /** What a confirmation changes. */
  offer?: Partial<Pick<Profile, 'avatar' | 'about'>>
}

export interface Bonus {
  count: number
  burnsInDays: number
}

type Verification =
  {state: 'passed' | 'none' | 'photoDiffers'} | {state: 'nameDiffers'; nameInPassport: string}

/** A check that failed over the name passes as soon as the profile bears the name in the passport. */
export const isVerified = ({verification, fullName}: Profile) =>
  verification.state === 'nameDiffers'
    ? verification.nameInPassport === fullName
    : verification.state === 'passed'
