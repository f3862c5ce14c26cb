/*
 * Picks a ready-made reply by the state of the deal and by whether pictures came. A partner who
 * isn't a client passes the question on once and then only adds to it; for a client, occasion
 * finds the key of REPLIES, and the count of earlier messages varies the wording.
 */
import type {World} from '../../world'
import {createOrderHistory, stageOf} from '../board/createOrderHistory'
import type {Chat, Message} from './chat'

/** Each fits whatever was written: clients don't read, and know only how far the deal has come. */
const REPLIES = {
  greeting: ['Здравствуйте! Спасибо, что написали.', 'Здравствуйте! Хорошо, что вы написали.'],
  agreement: [
    'Всё важное есть в заказе, в остальном полагаюсь на вас.',
    'Мне всё подходит, а подробности есть в заказе.',
    'Хорошо, остальное решим по ходу дела.',
  ],
  photo: ['Спасибо за фото!', 'Спасибо за фото, так понятнее.'],
  thanks: ['Спасибо вам!', 'Спасибо, всего доброго!'],
  lost: ['Спасибо, но мы уже выбрали специалиста.', 'Извините, мы уже выбрали специалиста.'],
}

/**
 * Also serves as a mark: replyTo finds it among the messages by exact comparison.
 */
const HANDED_ON = 'Спасибо, что написали. Передала вопрос коллегам, они разберутся и ответят в этом чате.'

export function replyTo(asked: Message[], {messenger, partner, messages}: Chat, world: World) {
  if (partner.type !== 'CLIENT')
    return messages.some(({text}) => text === HANDED_ON) ? 'Добавила это к вашему вопросу.' : HANDED_ON

  const {account, relValue} = messenger
  // Compared by identity, so the author has to be the very object that is the partner.
  const said = messages.filter(({author}) => author === partner).length
  const history = world.use(createOrderHistory).of(account.id)
  const stage = stageOf(history, relValue)

  function occasion(): keyof typeof REPLIES {
    // The first match wins: a lost order outweighs a photo, and a photo outweighs finished work.
    if (stage === 'lost') return 'lost'
    if (asked.some(({pictures}) => pictures.length)) return 'photo'
    if (stage === 'done' || history.refused.has(relValue)) return 'thanks'
    return said === 0 ? 'greeting' : 'agreement'
  }

  const wordings = REPLIES[occasion()]
  // With relValue 7 and one message so far, 8 % 3 = 2 picks the third wording of an agreement.
  return wordings[(Number(relValue) + said) % wordings.length] ?? ''
}
