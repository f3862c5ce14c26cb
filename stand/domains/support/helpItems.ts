/*
 * Lists the entries of the help screen in the order they are shown.
 */
import type {HelpItem} from '~/entities/support/mobileMethods'

/**
 * The type decides which further field an item carries: an address for pages and links, an email
 * for letters, a message for sharing, and nothing more for the rest. Frequent questions, when
 * present, take second place.
 */
export const helpItems = (site: string, hasFaq: boolean): HelpItem[] => [
  {id: 'certification', type: 'webview', title: 'Условия работы в Зелко', url: `${site}/documents/raznoe/`},
  ...(hasFaq
    ? [{id: 'supportFaq', type: 'webview', title: 'Частые вопросы', url: `${site}/documents/faq/`}]
    : []),
  {id: 'intercom', type: 'intercom', title: 'Чат с поддержкой'},
  {id: 'aboutApp', type: 'native', title: 'О приложении'},
  {id: 'sendReview', type: 'email', title: 'Написать разработчикам', email: 'app@zelko.example'},
  {id: 'otherApps', type: 'link', title: 'Другие наши приложения', url: `${site}/store/android`},
  {id: 'articles', type: 'intercomHelp', title: 'Справочный центр'},
  {
    id: 'balance',
    type: 'deeplink',
    title: 'Баланс и платежи',
    url: 'kedesk-react-app://zelko.example/balance',
  },
  {id: 'invite', type: 'share', title: 'Рассказать коллегам', message: `Я нахожу заказы в Зелко: ${site}/ru`},
  {id: 'game25', type: 'native', title: 'Игра 25'},
]
