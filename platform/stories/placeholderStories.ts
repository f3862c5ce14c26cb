import type {Story} from './contract'

export interface PlaceholderStory extends Story {
  /** Where its button leads. */
  link: string | null
}

const inApp = (page: string) => `kedesk-react-app://${process.env.EXPO_PUBLIC_OWN_DOMAIN}/${page}`

const samples = [
  ['Как получить первый заказ', '#617EF8', null],
  ['Зачем нужен баланс', '#E0567A', inApp('balance')],
  ['Отзывы, которым верят', '#29C99E', null],
  ['%name%, мы на связи', '#FF9D3F', inApp('support_chat')],
  ['Что нового у нас', '#8A5CF5', null],
] as const

export const placeholderStories: PlaceholderStory[] = samples.map(
  ([title, backgroundColor, link], index) => ({
    id: String(index + 1),
    title,
    titleColor: '#ffffff',
    backgroundColor,
    aspectRatio: 1,
    opened: false,
    link,
  }),
)
