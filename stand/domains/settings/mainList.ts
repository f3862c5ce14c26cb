/*
 * Builds the rows of the main settings list from the profile and a function that tells whether a
 * switch is on. The list is made anew on each call, so the pause text and the switches show the
 * present state. The switch for orders from neighbouring cities needs more than 50 reviews: with
 * exactly 50 it is still disabled, and the dialog says why.
 */
import type {SettingsGroup} from '~/modules/settings/list/settingsRecords'
import type {Profile} from '../profile/profile'
import {dayInWords} from './createProfileTexts'

/** It names no save method, so its switches are saved one by one, with "setToggleChecked". */
export const mainList = (profile: Profile, isOn: (code: string) => boolean): SettingsGroup => ({
  items: [
    {type: 'custom', code: 'contacts', title: 'Личные данные', text: 'Имя, телефон, почта'},
    {
      type: 'group',
      code: 'notifications',
      title: 'Уведомления',
      text: 'О чём и когда сообщать',
      loadMethodName: 'getNotificationSettingsScreen',
    },
    {type: 'custom', code: 'wants', title: 'Сделать перерыв', text: pauseText(profile)},
    {type: 'custom', code: 'visibleMarks', title: 'Отметки в анкете', text: 'Статус, языки, время работы'},
    {
      type: 'toggle',
      code: 'viz',
      title: 'Предложения от клиентов',
      text: 'Клиенты находят вашу анкету и сами предлагают заказы',
      checked: isOn('viz'),
      enabled: true,
    },
    {
      type: 'toggle',
      code: 'pinvExt',
      title: 'Заказы из соседних городов',
      text: 'Для тех, у кого больше 50 отзывов',
      checked: isOn('pinvExt'),
      enabled: profile.reviews.length > 50,
      disabledDialog: {
        title: 'Пока недоступно',
        msg: 'Откроем, когда у вас будет больше 50 отзывов.',
        positive: 'Понятно',
      },
    },
    // Only the site has a page for this one, and the app leaves it out.
    {type: 'custom', code: 'widget', title: 'Виджет для своего сайта'},
    {type: 'custom', code: 'suspendAndDelete', title: 'Отключить или удалить анкету'},
  ],
})

/**
 * Any `wants` other than 1 reads as not taking orders. The end date is looked at only then, so a
 * date left beside 1 would not appear.
 */
function pauseText({wants, activdate}: Profile) {
  if (wants === 1) return 'Сейчас вы берёте заказы'
  return activdate ? `Перерыв до ${dayInWords(activdate)}` : 'Сейчас вы не берёте заказы'
}
