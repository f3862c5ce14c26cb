/*
 * Builds the list of notification settings for an account and takes changes to it back. Switches
 * live in the shared toggles, under keys such as "messages.push" or plain "delay", while the hours
 * are kept here. Both directions must form the keys alike, or a saved switch would not show in the
 * list.
 */
import type {SettingsData, SettingsGroup} from '~/modules/settings/list/settingsRecords'
import type {World} from '../../world'
import {createToggles} from './createToggles'

const CHANNELS = {push: 'Пуш-уведомления', email: 'Почта', sms: 'СМС'}

const KINDS = [
  {
    code: 'newOrders',
    title: 'Новые заказы',
    description: 'Сообщим о заказах, которые подходят под ваши услуги.',
  },
  {
    code: 'messages',
    title: 'Сообщения клиентов',
    description: 'Клиенты чаще выбирают тех, кто отвечает в первые минуты.',
    required: true,
    requiredText: 'Оставьте хотя бы один способ, иначе вы пропустите ответ клиента',
  },
  {code: 'news', title: 'Новости и акции', description: 'Скидки на отклики и новое в приложении.'},
]

const DAYTIME = {from: '09:00', to: '22:00'}

/** How and when each specialist wants to be told of what. */
export function createNotifications(world: World) {
  const toggles = world.use(createToggles)
  const hours = new Map<string, typeof DAYTIME>()

  const channelsOf = (accountId: string, kind: string) =>
    Object.entries(CHANNELS).map(([code, title]) => ({
      code,
      title,
      checked: toggles.isOn(accountId, `${kind}.${code}`),
    }))

  // Whoever has saved no hours gets the common daytime.
  const hoursOf = (accountId: string) => hours.get(accountId) ?? DAYTIME

  return {
    hoursOf,

    list(accountId: string): SettingsGroup {
      const kinds = KINDS.map(kind => {
        const toggleList = channelsOf(accountId, kind.code)
        // With push and SMS on, the line reads "Пуш-уведомления, СМС"; with no channel on, the
        // empty string gives way to "Выключены".
        const chosen = toggleList.filter(({checked}) => checked).map(({title}) => title)
        return {...kind, type: 'toggle_list', text: chosen.join(', ') || 'Выключены', toggleList}
      })
      return {
        saveMethodName: 'saveNotificationSettings',
        items: [
          ...kinds,
          {type: 'time_range', code: 'time', title: 'Когда присылать', ...hoursOf(accountId)},
          {
            type: 'toggle',
            code: 'delay',
            title: 'Откладывать уведомления',
            text: 'О том, что случилось в другое время, сообщим в начале следующего дня',
            checked: toggles.isOn(accountId, 'delay'),
          },
        ],
      }
    },

    save(accountId: string, data: SettingsData) {
      for (const [code, value] of Object.entries(data)) {
        // Booleans have to be sorted out first, since the in operator throws on them. A range
        // replaces the hours under whatever code it comes. The rest are groups of channels:
        // {messages: {toggles: {push: false}}} switches off "messages.push" and leaves email and
        // SMS as they were.
        if (typeof value === 'boolean') toggles.set(accountId, code, value)
        else if ('from' in value) hours.set(accountId, value)
        else
          for (const [channel, isOn] of Object.entries(value.toggles))
            toggles.set(accountId, `${code}.${channel}`, isOn)
      }
    },
  }
}
