/*
 * Builds a fixed set of sample stories at load time, each with a title, a text, a background
 * colour and a link or null. The table holds only what differs; the mapping below adds what all of
 * them share.
 */
import type {Story} from './contract'

export interface PlaceholderStory extends Story {
  text: string
  /** Where its button leads. */
  link: string | null
}

/**
 * The domain goes in as it stands: left unset, it would put the word "undefined" into the link.
 */
const inApp = (page: string) => `kedesk-react-app://${process.env.EXPO_PUBLIC_OWN_DOMAIN}/${page}`

/**
 * `as const` keeps each entry a tuple, so that the destructuring below gets a type for each
 * position.
 */
const samples = [
  [
    'Как получить первый заказ',
    'Откликайтесь сразу, как заказ появился, и пишите о задаче клиента. Пока отзывов нет, вас выбирают по фото, опыту и ценам в анкете.',
    '#617EF8',
    null,
  ],
  [
    'Зачем нужен баланс',
    'С него оплачиваются отклики. Смотреть заказы и переписываться с клиентами можно бесплатно.',
    '#E0567A',
    inApp('balance'),
  ],
  [
    'Отзывы, которым верят',
    'Отзыв оставляет только тот клиент, чей заказ вы выполнили. Поэтому отмечайте в чате, что работа сделана.',
    '#29C99E',
    null,
  ],
  [
    '%name%, мы на связи',
    'Если с заказом или оплатой что-то не так, напишите в поддержку.',
    '#FF9D3F',
    inApp('support_chat'),
  ],
  ['Что нового у нас', 'Заказы можно смотреть на карте, а фото работ собирать в альбомы.', '#8A5CF5', null],
] as const

/**
 * Ids come from the position, "1" to "5", so moving an entry changes its id.
 */
export const placeholderStories: PlaceholderStory[] = samples.map(
  ([title, text, backgroundColor, link], index) => ({
    id: String(index + 1),
    title,
    text,
    titleColor: '#ffffff',
    backgroundColor,
    aspectRatio: 1,
    opened: false,
    link,
  }),
)
