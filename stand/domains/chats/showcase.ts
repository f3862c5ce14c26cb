/*
 * Fills a chat with a ready conversation by calling the writing methods of `chats` in the order in
 * which the talk went. A counter of minutes before now falls with every message, so times ascend
 * as long as the calls keep their order. Some steps need the message that an earlier call
 * returned: the price quotes the photos, and reactions and the removal go to messages just
 * written.
 */
import type {Action, Chat} from './chat'
import {samplePicture} from './chatPictures'
import type {Chats} from './createChats'

const MINUTE = 60_000
const MINUTES_A_DAY = 24 * 60

const TALK = [
  [
    'Здравствуйте! Готова помочь с занятиями. Расскажете подробнее?',
    'Добрый день! Да, конечно. Что именно нужно уточнить?',
  ],
  ['К какой олимпиаде готовимся?', 'К городской, она в конце следующего месяца.'],
  ['Успеем. Удобнее в будни или в выходные?', 'В будни после шести, в выходные — в любое время.'],
  ['Учебники и задачи принесу с собой, от вас ничего не нужно.', 'Отлично, а то у нас ничего нет 🙂'],
  ['Оплата — после занятия, наличными или переводом.', 'Переводом удобнее.'],
  ['Домофон работает?', 'Нет, я открою. Напишите минут за пять.'],
]

const reviewButton: Action = {
  _id: 'ask-review',
  type: 'api',
  label: 'Попросить отзыв',
  confirm: 'Отправить клиенту просьбу об отзыве?',
  uiStyle: {type: 'primary'},
  // The new state of the button keeps its `_id` and drops `confirm`.
  run: () => ({
    action: {_id: 'ask-review', type: 'api', label: 'Просьба отправлена', uiStyle: {type: 'disabled'}},
    notificationMessage: {level: 'SUCCESS', text: 'Мы попросили клиента оставить отзыв'},
  }),
}

/** Three days of talk with every kind of message in it, ending in three unread ones. */
export function showcase(chats: Chats, chat: Chat) {
  let minutesAgo = 3 * MINUTES_A_DAY
  // Steps the counter before reading it: the first call gives 4320 − 7 = 4313 minutes ago.
  const next = (after = 7) => {
    minutesAgo -= after
    return {at: Date.now() - minutesAgo * MINUTE, isRead: true}
  }
  const {specialistWrites, clientWrites, botWrites} = chats

  botWrites(chat, {text: 'Вы откликнулись на заказ', isSplit: true, ...next()})
  for (const [mine, theirs] of TALK) {
    specialistWrites(chat, {text: mine, ...next()})
    clientWrites(chat, {text: theirs, ...next()})
  }

  const pictures = [samplePicture('notebook', 1), samplePicture('notebook', 3), samplePicture('textbooks', 2)]
  // A day's pause comes before the photos: 13 messages have brought the counter to 4229, and this
  // step takes it to 2789.
  const photos = clientWrites(chat, {
    text: 'Вот его последние задачи и наши учебники',
    pictures,
    ...next(MINUTES_A_DAY),
  })
  chats.react(photos, chat.me, 'REACTION_TYPE_THUMB_UP')
  const price = specialistWrites(chat, {
    text: 'Спасибо, теперь понятно. Четыре занятия — 6 500 ₽.',
    replyToId: photos.id,
    ...next(),
  })
  chats.react(price, chat.partner, 'REACTION_TYPE_HANDSHAKE')
  chats.remove(clientWrites(chat, {text: 'Ой, не туда', ...next()}))

  botWrites(chat, {
    text: 'Клиент открыл вам свой номер',
    html: '<div data-type="title">Клиент открыл вам свой номер</div><p>Договориться о встрече можно по телефону <a data-action-id="call">+7 999 555-01-02</a></p>',
    actions: [{_id: 'call', type: 'call', phone: '+79995550102'}],
    ...next(),
  })
  botWrites(chat, {
    text: 'Отзывы помогают получать больше заказов',
    html: '<p>Закончите работу — <b>попросите отзыв</b>. С отзывами специалистов выбирают чаще.</p>',
    isSplit: true,
    buttons: [reviewButton],
    ...next(),
  })

  // Jumps to the present day, so the last three messages are 38, 36 and 34 minutes old.
  minutesAgo = 40
  const address = 'Адрес:\nул. Лесная, 12, кв. 48\nСхема проезда: https://zelko.example/map'
  for (const text of ['Мы согласны, цена подходит.', address, 'Сможете в субботу к одиннадцати?']) {
    // `isRead` has to follow the spread, because `next` returns `isRead: true`.
    clientWrites(chat, {text, ...next(2), isRead: false})
  }
}
