/*
 * Holds the client's ready-made Russian replies as rows that pair a pattern with a function that
 * answers from the talk. Some functions also write into `agreed`: `howOften` stores a frequency
 * and `meetingPlaceOf` a place, so later answers about the address or payment follow what was
 * settled. A row may give undefined when its words match but the situation doesn't fit. `doorOf`
 * is shared between the rows here and the confirmation in `wakeClients`, so its wording shows up
 * in both.
 */
import {badgesOf} from '../../board/orders/marks'
import type {Place} from '../../board/orders/Specialty'
import {isUsual} from './agreement'
import {weekdaysOf} from './meetingTime'
import {isAtHome, type Talk} from './talk'

/**
 * The same flat for whoever comes, and told only to who has got the order. Each of three entrances has eight floors of
 * four flats.
 */
export function doorOf({order, isHired, agreed}: Pick<Talk, 'order' | 'isHired' | 'agreed'>) {
  // Until a place is agreed, 'remote' anywhere in the order's list is enough for the remote
  // answer. An agreed place decides alone, even if the order also allows remote.
  if (!isAtHome({order, agreed}))
    return (agreed.place ?? order.places.find(place => place === 'remote')) === 'remote'
      ? 'Дистанционно, программа любая.'
      : 'Приеду к вам.'
  if (!isHired) return 'Подъезд и квартиру напишу перед встречей.'
  // A house has no entrance or flat to name. The lookbehind accepts "дач" only at the start of a
  // word, otherwise "задача" in a description would turn a flat into a country house; `\b` can't
  // do this, as it doesn't know Cyrillic letters.
  if (
    /частный дом|двухэтажный|(?<!\p{L})(?:дач|участ)|СНТ|деревн/iu.test(
      `${order.description} ${order.location.address}`,
    )
  )
    return 'Встречу вас у ворот.'
  // Derived from the id, so an order keeps its flat, from 1 to 96. Order 1000: 1000 % 96 = 40,
  // flat 41; 40 / 32 gives entrance 2, and the remaining 8 / 4 gives floor 3.
  const flat = 1 + (Number(order.id) % 96)
  const [entrance, floor] = [1 + Math.floor((flat - 1) / 32), 1 + Math.floor(((flat - 1) % 32) / 4)]
  // The order's own text may tell the floor.
  const atFloor = /этаж/i.test(order.description) ? '' : ` этаж ${floor},`
  return `Подъезд ${entrance},${atFloor} квартира ${flat}. Домофон работает.`
}

/**
 * Street and district are added only for a meeting at the client's home; otherwise `doorOf`
 * already says where or how they meet.
 */
function addressOf(talk: Talk) {
  const {district, address} = talk.order.location
  return isAtHome(talk) ? `${district.name}, ${address}. ${doorOf(talk)}` : doorOf(talk)
}

/**
 * Worded from the specialist's side, since it is the specialist's sentence that is tested: "у
 * меня" is the specialist's place and "у вас" the client's. "видео" needs a following "с" or "з",
 * which leaves plain videos to the photo row.
 */
const PLACES_IN_WORDS: [Place, RegExp][] = [
  ['remote', /онлайн|дистанц|удал[её]нно|zoom|skype|зум|скайп|видео[сз]/i],
  ['specialist', /(?<!\p{L})(?:ко мне|у меня|у себя|в офис)/iu],
  ['client', /(?<!\p{L})(?:к вам|у вас)/iu],
]

/** The client would rather stay at home, and agrees to any other place that the order names. */
function meetingPlaceOf(talk: Talk, sentence: string) {
  const {order, agreed} = talk
  // A sentence that names two kinds of place, such as "у вас или у меня", settles nothing, and
  // neither does a place that the order doesn't list. The place is stored before the return, so
  // the answer already goes by it.
  const [place, ...others] = PLACES_IN_WORDS.filter(([, words]) => words.test(sentence)).map(
    ([named]) => named,
  )
  if (place && others.length === 0 && order.places.includes(place)) agreed.place = place
  return isAtHome(talk) ? 'Лучше у меня дома.' : doorOf(talk)
}

export type Topic = [words: RegExp, answer: (talk: Talk, sentence: string) => string | undefined]

/** A video call is how a remote lesson is held. */
export const CALL = /^(?!.*(?:zoom|зум|skype|скайп|видео)).*(?:телефон|созвон|позвон)/is

/**
 * Indexed by the number of weekdays found. The first entry also serves when none or more than
 * three are found.
 */
const TIMES = ['Для начала раз', 'Раз', 'Два раза', 'Три раза']

const OFTEN = /(?:(?:\d|один|два|три|четыре|пять) )?(?:раза?|вечера?|дня) в неделю/i

/**
 * The order's own words win, then a frequency proposed in this sentence, then one agreed earlier.
 * Failing all these, the weekdays of the agreed or scheduled time are counted: two weekdays give
 * "Два раза в неделю."
 */
function howOften({order: {schedule, title, description}, agreed}: Talk, sentence: string) {
  const [often] = OFTEN.exec(`${schedule?.text}. ${title}. ${description}`) ?? []
  if (often) return `Как в заказе: ${often.toLowerCase()}.`
  // The number in OFTEN is optional, so "Сколько раз в неделю?" would match it and be stored as an
  // agreement to "раз в неделю".
  const [proposed] = /сколько/i.test(sentence) ? [] : (OFTEN.exec(sentence) ?? [])
  if (proposed) agreed.often = proposed.toLowerCase()
  if (agreed.often) return `Договорились: ${agreed.often}.`
  const known = agreed.usual ?? agreed.day
  const when = known && isUsual(known) ? known.words : (schedule?.text ?? '')
  // Weekends or working days are a range to choose from, so counting them would promise too many
  // lessons.
  const isAnyOfThem = /выходны|будн/i.test(when)
  return `${TIMES[isAnyOfThem ? 0 : weekdaysOf(when).length] ?? TIMES[0]} в неделю.`
}

const HOW_OFTEN = /сколько (?:раз|(?:занятий|уроков) в)|как часто|раза? в неделю/i

export const QUESTIONS: Topic[] = [
  [HOW_OFTEN, howOften],
  [/вас зовут|к вам обращаться/i, ({order}) => `Меня зовут ${order.client.name}.`],
  [/актуал|ещё ищете|^\D*в силе/i, ({isHired}) => (isHired ? 'Да, всё в силе.' : 'Да, ещё ищу.')],
  [
    /налич|переводом|оплат[ау]|картой|на карту|расплат|как (?:\p{L}+ )*(?:о?плати|оплат)/iu,
    ({order, agreed}) => {
      if (badgesOf(order).some(({label}) => /карт/i.test(label))) return 'Переводом на карту, как в заказе.'
      // With no agreed place the order's first one counts here, whereas `doorOf` accepts 'remote'
      // at any position. Cash is offered only when the lesson isn't remote.
      const isRemote = (agreed.place ?? order.places[0]) === 'remote' && !isAtHome({order, agreed})
      return isRemote ? 'Переводом на карту.' : 'Как вам удобнее: наличными или переводом.'
    },
  ],
  [
    /адрес|где (?:\p{L}+ )?(?:жив|наход)|куда (?:мне|при|подъ|ехать)|(?<!\p{L})(?:район|метро)(?!\p{L})|вас найти/iu,
    addressOf,
  ],
  [
    /(?<!\p{L})ко мне|в офис|где (?:\p{L}+ )?(?:буд|заним|встре|удобн|про[хв]о)|у (?:вас|меня)(?: дома| или)|(?:заним|встре|прово)\p{L}* у (?:вас|меня|себя)|онлайн|дистанц|удал[её]нно|(?<!\p{L})очно|zoom|skype|зум|скайп|видео[сз]/iu,
    meetingPlaceOf,
  ],
  [/ссылк/i, talk => (isAtHome(talk) ? undefined : 'Пришлите, пожалуйста, вашу перед началом.')],
  [/этаж|номер квартир|как\S+ квартир|квартира\?|подъезд|домофон/i, doorOf],
  [
    /встретите?(?!\p{L})|дома (?:буд|кто)|(?:буд\S+|кто-\S+) дома/iu,
    talk => (isAtHome(talk) ? 'Вас встретят.' : undefined),
  ],
  [/отзыв(?!ы|ов|ах)/i, ({isDone}) => (isDone ? 'Мой отзыв уже в вашей анкете.' : 'Конечно, напишу.')],
  [/фото|видео(?![сз])|снимок|снимки/i, () => 'Фото прислать не смогу.'],
  [/(?<!\p{L})вы (?:тут|здесь|на связи)|прочитали|не отвечаете/iu, () => 'Я здесь.'],
]

export const OPENS = 'Открываю!'
/**
 * The checks around "еду" keep it a whole word; "следующий" contains the same letters.
 */
export const COMES =
  /подъехал|приехал|подъезжаю|выезжаю|выехал|(?<!\p{L})еду(?!\p{L})|через (?:час|полчаса|\d+ мин)/iu

export const STATEMENTS: Topic[] = [
  [HOW_OFTEN, howOften],
  [
    /онлайн|дистанц|удал[её]нно|(?:заним|пров[оё]|принима)\p{L}* (?:\p{L}+ )?(?:у себя|у меня)|у вас дома|приезжать к вам|приезжайте|скайп|skype|зум|zoom/iu,
    meetingPlaceOf,
  ],
  [/опазд|опозд|задерж/i, () => 'Ничего страшного, спасибо, что предупредили.'],
  [/на месте|внизу|у подъезда|откройте/i, talk => (isAtHome(talk) ? OPENS : undefined)],
  [COMES, ({isHired}) => (isHired ? 'Хорошо, жду вас.' : undefined)],
  [/спасибо|благодар|приятно|рада? (?:был|помочь)/i, () => 'И вам спасибо!'],
]
