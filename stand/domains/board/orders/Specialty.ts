import type {PhotoSubject} from '../../pictures/photos'

export type Place = 'client' | 'specialist' | 'remote'

/** How people of this trade are booked: for regular lessons, for a visit on a day, or for work to a deadline. */
export type Booking = 'lessons' | 'visit' | 'project'

export type Gender = 'woman' | 'man'

export interface Specialty {
  id: number
  /** Who is sought, as the filter and the search hints name it. */
  name: string
  /** Where it can be done: an order takes one of these sets. */
  places: Place[][]
  booking: Booking
  /** What a price is for, such as "₽/час". */
  unit: string
  photos?: PhotoSubject
  /** Where only women or only men would write so. */
  from?: Gender
  /** What clients of this trade add at the end. */
  wishes: string[]
  cases: OrderCase[]
}

export interface OrderCase {
  title: string
  /** Words that differ for a man and a woman stand as "[купил|купила]". */
  text: string
  /** In roubles; without it the price is agreed on later. */
  price?: number
  unit?: string
  secondPrice?: [amount: number, unit: string]
  places?: Place[]
  /** How many specialists have answered it, where that matters. */
  answers?: number
  /** Where the trade's usual photos would show something else; null for none. */
  photos?: PhotoSubject | null
  photoCount?: number
  from?: Gender
}
