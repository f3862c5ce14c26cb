import type {World} from '../../world'
import type {Chat, Message} from './chat'
import {createChats} from './createChats'

const READS_AFTER_MS = 1200
const TYPES_AFTER_MS = 2000
const ANSWERS_AFTER_MS = 4500

const ANSWERS: [RegExp, string][] = [
  [/цен|стои|руб|₽/i, 'По цене подходит. Это уже с материалами и дорогой?'],
  [/телефон|звон/i, 'Лучше здесь, в чате: днём я на работе и не всегда могу говорить.'],
  [/когда|время|завтра|сегодня/i, 'Мне удобно завтра после 18:00 или в субботу в первой половине дня.'],
  [/адрес|где|метро/i, 'Точный адрес пришлю, когда договоримся о времени. От метро пять минут пешком.'],
  [/спасибо|благодар/i, 'И вам спасибо!'],
  [/здравств|добр|привет/i, 'Здравствуйте! Спасибо за отклик. Когда вы могли бы начать?'],
]
const OTHER_ANSWERS = [
  'Хорошо, договорились.',
  'А сколько примерно это займёт по времени?',
  'Понятно. Подумаю и напишу вечером.',
]

function answerTo({text, pictures, chat}: Message) {
  if (chat.partner.type !== 'CLIENT')
    return 'Спасибо, что написали. Уже разбираюсь, вернусь с ответом в этот чат.'
  if (pictures.length) return 'Спасибо за фото, выглядит отлично!'
  const fitting = ANSWERS.find(([words]) => words.test(text))
  return fitting?.[1] ?? OTHER_ANSWERS[chat.messages.length % OTHER_ANSWERS.length] ?? ''
}

/** From now on the other side of a chat reads, types and answers. Several quick messages get one answer. */
export function wakeClients(world: World) {
  const chats = world.use(createChats)
  const timers = new Map<Chat, ReturnType<typeof setTimeout>[]>()

  chats.onChange(change => {
    if (change.event !== 'MSG_CHAT_RECEIVED' || change.message.author !== change.chat.me) return
    const {chat, message} = change
    timers.get(chat)?.forEach(clearTimeout)
    const steps = [
      setTimeout(() => chats.read(chat, chat.partner), READS_AFTER_MS),
      setTimeout(() => chats.type(chat, chat.partner), TYPES_AFTER_MS),
      setTimeout(() => {
        chats.type(chat, chat.partner, false)
        if (message.pictures.length) chats.react(message, chat.partner, 'REACTION_TYPE_THUMB_UP')
        chats.clientWrites(chat, answerTo(message))
      }, ANSWERS_AFTER_MS),
    ]
    timers.set(chat, steps)
  })
}
