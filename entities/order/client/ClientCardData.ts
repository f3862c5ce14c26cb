import type {LabelledButton, OnlineStatus} from '../OrderRecord'

export interface ClientSummary {
  title: string
  description?: string
  /** "RED", "GREEN" or "YELLOW"; any other is plain. */
  colorTheme?: string
  iconUrl?: string
  /** Whether the order's card shows it too, and not only the client's sheet. */
  renderInOrder?: boolean
}

export interface ReviewTag {
  title: string
  count: number
}

/** What other specialists say about the client. */
export interface ClientReviews {
  count?: {positive?: number; negative?: number}
  tags?: {list?: ReviewTag[]}
  list?: {positive?: boolean; tags?: string[]; name?: string; date?: string}[]
}

interface ClientFacts {
  name?: string
  onlineStatus?: OnlineStatus
  title?: string
  subtitle?: string
  labels?: unknown[]
  summary?: ClientSummary[]
  reviews?: ClientReviews
  buttons?: LabelledButton[]
  banners?: {id: string; title: string; description: string}[]
  /** The client has confirmed the phone number. */
  isVerified?: boolean
}

/** The answer of "getKlientInfo". */
export interface ClientInfoResponse extends ClientFacts {
  avatarImage?: string
  contacts: {image: string; title: string}[]
}

export interface ClientCardData extends ClientFacts {
  avatarUrl?: string
  contactBadges: {imageUrl: string; title: string}[]
}

/** Throws for an answer without `contacts`: that is no client's card. */
export const mapClientInfoResponseToLocalData = ({
  avatarImage,
  contacts,
  ...facts
}: ClientInfoResponse): ClientCardData => ({
  ...facts,
  avatarUrl: avatarImage,
  contactBadges: contacts.map(({image, title}) => ({imageUrl: image, title})),
})
