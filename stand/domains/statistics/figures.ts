import {SAMPLE_ACCOUNTS} from '../../accounts'

const {marina, andrey, maxim, vera} = SAMPLE_ACCOUNTS

/** What the marketplace has counted about a specialist's past. */
export interface Figures {
  pastBids: number
  /** In per cent; null while it is to be counted from the new bids. */
  efficiency: number | null
  /** The offers of the last six months, the current one last. */
  offers: number[]
  /** Null for those who have had no offers. */
  answers: {rate: number; minutes: number} | null
  level: number
  isTariffAvailable: boolean
}

const NEWCOMER: Figures = {
  pastBids: 0,
  efficiency: null,
  offers: [0, 0, 0, 0, 0, 0],
  answers: null,
  level: 1,
  isTariffAvailable: true,
}

const SAMPLES: Record<string, Partial<Figures>> = {
  [marina.id]: {
    pastBids: 44,
    efficiency: 30,
    offers: [3, 0, 5, 10, 2, 7],
    answers: {rate: 64.6, minutes: 15},
    level: 3,
  },
  [andrey.id]: {
    pastBids: 63,
    efficiency: 52.4,
    offers: [12, 18, 9, 21, 26, 14],
    answers: {rate: 92, minutes: 6},
    level: 5,
  },
  [maxim.id]: {
    pastBids: 24,
    efficiency: 12.5,
    offers: [0, 0, 1, 4, 3, 1],
    answers: {rate: 22.2, minutes: 140},
    level: 2,
    isTariffAvailable: false,
  },
  [vera.id]: {
    pastBids: 31,
    efficiency: 45,
    offers: [1, 4, 2, 6, 5, 8],
    answers: {rate: 88, minutes: 9},
    level: 3,
  },
}

export const figuresOf = (accountId: string): Figures => ({...NEWCOMER, ...SAMPLES[accountId]})
