import type {Person} from '../chats/chat'
import type {District} from './orders/districts'
import type {Place, Specialty} from './orders/Specialty'

/** What a client asked for. How a specialist sees it is in `OrderHistory`. */
export interface Order {
  /** Decimal digits. An order that comes again keeps it. */
  id: string
  specialty: Specialty
  title: string
  description: string
  /** Publication or last change, unix time in seconds; no two orders share it. */
  updatedAt: number
  isReposted: boolean
  /** First publication of one that was there before, unix time in seconds; two days before the last when absent. */
  createdAt?: number
  /** One person, whoever looks and whichever of their orders it is. */
  client: Person
  clientTags: string[]
  places: Place[]
  location: OrderLocation
  /** None where the client and the specialist agree on it later. */
  price?: Price
  secondPrice?: Price
  schedule?: Schedule
  photos: Photo[]
  badges: Badge[]
  /** How many specialists have answered it. */
  answers: number
  noticeLabel?: string
  headerIcon?: string
  asksRefuseReasons: boolean
  score: number
}

export interface OrderLocation {
  district: District
  address: string
  metersToDistrict: number
  lat: number
  lon: number
}

export interface Price {
  prefix?: string
  amount: number
  unit: string
}

export interface Schedule {
  /** Unix time in seconds of a day that was agreed on. */
  day?: number
  text: string
}

export interface Photo {
  original: string
  width: number
  height: number
}

export interface Badge {
  id: string
  imageKey: string
  label: string
}

/** The numbers of the orders follow it, so that a renewed one was left not long before. */
export const createdAtOf = ({createdAt, updatedAt, isReposted}: Order) =>
  createdAt ?? (isReposted ? updatedAt - 3600 : updatedAt)

export const isOnlyRemote = ({places}: Order) => places.every(place => place === 'remote')
