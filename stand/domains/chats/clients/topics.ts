import {badgesOf} from '../../board/orders/marks'
import {weekdaysOf} from './meetingTime'
import {isAtHome, type Talk} from './talk'

/**
 * The same flat for whoever comes, and told only to who has got the order. Each of three entrances has eight floors of
 * four flats.
 */
export function doorOf({order, isHired}: Pick<Talk, 'order' | 'isHired'>) {
  if (!isAtHome(order))
    return order.places.includes('remote') ? 'Дистанционно, программа любая.' : 'Приеду к вам.'
  if (!isHired) return 'Подъезд и квартиру напишу перед встречей.'
  const flat = 1 + (Number(order.id) % 96)
  const [entrance, floor] = [1 + Math.floor((flat - 1) / 32), 1 + Math.floor(((flat - 1) % 32) / 4)]
  return `Подъезд ${entrance}, этаж ${floor}, квартира ${flat}. Домофон работает.`
}

function addressOf({order, isHired}: Talk) {
  const {district, address} = order.location
  return isAtHome(order)
    ? `${district.name}, ${address}. ${doorOf({order, isHired})}`
    : doorOf({order, isHired})
}

export type Topic = [words: RegExp, answer: (talk: Talk) => string | undefined]

/** A video call is how a remote lesson is held. */
export const CALL = /^(?!.*(?:zoom|зум|skype|скайп|видео)).*(?:телефон|созвон|позвон)/is

const TIMES = ['Для начала раз', 'Раз', 'Два раза', 'Три раза']

function howOften({order: {schedule, description}, agreed}: Talk) {
  const [often] =
    /(?:(?:\d|один|два|три|четыре|пять) )?раза? в неделю/i.exec(`${schedule?.text}. ${description}`) ?? []
  if (often) return `Как в заказе: ${often.toLowerCase()}.`
  const when = `${schedule?.text} ${(agreed.usual ?? agreed.day)?.words}`
  const isAnyOfThem = /выходны|будн/i.test(when)
  return `${TIMES[isAnyOfThem ? 0 : weekdaysOf(when).length] ?? TIMES[0]} в неделю.`
}

export const QUESTIONS: Topic[] = [
  [/сколько (?:раз|(?:занятий|уроков) в)|как часто/i, howOften],
  [/вас зовут|к вам обращаться/i, ({order}) => `Меня зовут ${order.client.name}.`],
  [/актуал|ещё ищете|^\D*в силе/i, ({isHired}) => (isHired ? 'Да, всё в силе.' : 'Да, ещё ищу.')],
  [
    /налич|переводом|оплат[ау]|картой|на карту|расплат|как (?:\p{L}+ )*(?:о?плати|оплат)/iu,
    ({order}) =>
      badgesOf(order).some(({label}) => /карт/i.test(label))
        ? 'Переводом на карту, как в заказе.'
        : 'Как вам удобнее: наличными или переводом.',
  ],
  [
    /адрес|где (?:\p{L}+ )?(?:жив|наход)|куда (?:мне|при|подъ|ехать)|(?<!\p{L})(?:район|метро)(?!\p{L})|вас найти/iu,
    addressOf,
  ],
  [
    /(?<!\p{L})ко мне|в офис|где (?:\p{L}+ )?(?:буд|заним|встре|удобн|про[хв]о)|у (?:вас|меня)(?: дома| или)|(?:заним|встре|прово)\p{L}* у (?:вас|меня)|онлайн|дистанц|(?<!\p{L})очно|zoom|skype|зум|скайп|видео[сз]/iu,
    ({order, isHired}) => (isAtHome(order) ? 'Лучше у меня дома.' : doorOf({order, isHired})),
  ],
  [/ссылк/i, ({order}) => (isAtHome(order) ? undefined : 'Пришлите, пожалуйста, вашу перед началом.')],
  [/этаж|номер квартир|как\S+ квартир|квартира\?|подъезд|домофон/i, doorOf],
  [
    /встретите?(?!\p{L})|дома (?:буд|кто)|(?:буд\S+|кто-\S+) дома/iu,
    ({order}) => (isAtHome(order) ? 'Вас встретят.' : undefined),
  ],
  [/отзыв(?!ы|ов|ах)/i, ({isDone}) => (isDone ? 'Мой отзыв уже в вашей анкете.' : 'Конечно, напишу.')],
  [/фото|видео(?![сз])|снимок|снимки/i, () => 'Фото прислать не смогу.'],
  [/(?<!\p{L})вы (?:тут|здесь|на связи)|прочитали|не отвечаете/iu, () => 'Я здесь.'],
]

export const OPENS = 'Открываю!'
export const COMES =
  /подъехал|приехал|подъезжаю|выезжаю|выехал|(?<!\p{L})еду(?!\p{L})|через (?:час|полчаса|\d+ мин)/iu

export const STATEMENTS: Topic[] = [
  [/опазд|опозд|задерж/i, () => 'Ничего страшного, спасибо, что предупредили.'],
  [/на месте|внизу|у подъезда|откройте/i, ({order}) => (isAtHome(order) ? OPENS : undefined)],
  [COMES, ({isHired}) => (isHired ? 'Хорошо, жду вас.' : undefined)],
  [/спасибо|благодар|приятно|рада? (?:был|помочь)/i, () => 'И вам спасибо!'],
]
