/*
 * Runs answerOf over short talks and compares the client's exact words. Each talk goes through the
 * helper below, which keeps one agreement and one list of answers for all its messages, as a real
 * chat would, and shows a quoted message before the answer. The tables try single messages in a
 * new talk, while the other tests depend on the order of several.
 */
import type {Order} from '../board/order'
import {type Agreement, answerOf} from './clientAnswers'

/**
 * The id decides both the flat and the first excuse. 84010437 % 96 is 69, hence flat 70 at
 * entrance 3 on floor 2; floor(84010437 / 17) % 5 is 0, hence the answers that begin with "Главное
 * есть в заказе". Another id would change these expectations.
 */
const order = {
  id: '84010437',
  specialty: {booking: 'visit'},
  places: ['client'],
  location: {district: {name: 'Алтуфьево'}, address: 'улица Лескова, 88'},
  price: {prefix: 'от', amount: 1500, unit: '₽'},
  schedule: {text: 'время обсудим'},
  client: {name: 'Вера'},
} as Order

/** Gives the client's answers to a specialist, each after the text that it quotes. */
function talk(texts: string[], {isHired = true, ...own}: Partial<Order> & {isHired?: boolean} = {}) {
  // Shared by all the messages of a talk: answerOf writes to the first, and the helper adds to the
  // second.
  const agreed: Agreement = {}
  const said: string[] = []
  return texts.map((text, index) => {
    const answer = answerOf({id: String(index), text}, {order: {...order, ...own}, isHired, agreed, said})
    if (answer?.text) said.push(answer.text)
    // The ids are indexes, so a quote is looked up by position. The first message has the id "0",
    // which is a non-empty string and so still counts as a quote.
    const quoted = answer?.replyToId && texts[Number(answer.replyToId)]
    return quoted ? `${quoted} > ${answer.text}` : answer?.text
  })
}

// The last sum, 1700, is within the 1800 that a new specialist could get for an order of 1500, but
// 1400 was settled before and stands.
test('a client keeps to what was agreed on', () => {
  expect(
    talk([
      'Смогу завтра в 11 утра. Подойдёт?',
      'Беру 1400 за час',
      'Напомните, во сколько мне приехать?',
      'И сколько это будет стоить?',
      'Вышло 1700 ₽, хорошо?',
    ]),
  ).toEqual([
    'Да, это время подходит.',
    'По цене договорились.',
    'Смогу завтра в 11 утра. Подойдёт? > По времени как договорились.',
    'По цене как договорились: 1\u00a0400 ₽.',
    'По цене как договорились: 1\u00a0400 ₽.',
  ])
})

// Strings must match in full, and patterns cover only the part that matters. The price in the
// order is 1500, so 1700 is below the limit of 1800 and is accepted, while 5000 is too dear.
test.each([
  ['Напишите, пожалуйста, адрес.', /^Алтуфьево, улица Лескова, 88. Подъезд 3/],
  ['А какой этаж? Домофон работает?', 'Подъезд 3, этаж 2, квартира 70. Домофон работает.'],
  ['Как вас зовут и во сколько мне быть?', 'Подстроюсь под вас. Предложите день и время. Меня зовут Вера.'],
  ['Сколько вы готовы заплатить?', 'По цене как в заказе: от 1\u00a0500 ₽.'],
  ['На какой стене стоит старый?', /^Главное есть в заказе/],
  ['Могу в среду к 9:00 за 1700 руб.', 'Да, это время подходит. По цене договорились.'],
  ['Цена будет 5000 рублей, устраивает?', 'Это дороже, чем в заказе.'],
  ['Удобно ли вам обсудить заказ по телефону?', /лучше здесь, в чате/],
  ['Добрый вечер!', 'Здравствуйте! Спасибо, что ответили. Когда вы могли бы начать?'],
  ['Я приболела, не смогу приехать.', 'Жаль. Предложите, пожалуйста, другой день.'],
  ['Могу в среду или в субботу вечером, что лучше?', 'Давайте в среду.'],
  ['Когда сломалось?', /^Главное есть в заказе/],
  ['Сегодня всё разобрали, осталось немного.', 'Понятно.'],
  ['Так мне приехать сегодня или завтра?', 'Давайте сегодня.'],
  ['Первый выезд завтра, в 18:00?', 'Да, это время подходит.'],
  ['Тогда завтра в 10:00, 1700 рублей. Договорились?', 'Да, это время подходит. По цене договорились.'],
  ['Когда хотите встретиться в первый раз?', 'Подстроюсь под вас. Предложите день и время.'],
  [
    'Скажите адрес и какой домофон?',
    'Алтуфьево, улица Лескова, 88. Подъезд 3, этаж 2, квартира 70. Домофон работает.',
  ],
  ['Сколько метров кабеля нужно?', /^Главное есть в заказе/],
  ['Опоздаю минут на 10, ничего?', 'Ничего страшного, спасибо, что предупредили.'],
  ['Так по какой цене?', 'По цене как в заказе: от 1\u00a0500 ₽.'],
  ['Вам удобнее у вас или у меня?', 'Лучше у меня дома.'],
])('a client answers what was asked, and no more: %s', (text, answer) => {
  expect(talk([text])).toEqual([typeof answer === 'string' ? answer : expect.stringMatching(answer)])
})

/**
 * In seconds, whereas Date.now() gives milliseconds. The day moves with the clock, so that
 * "завтра" in the proposals stays true whenever the tests run.
 */
const tomorrow = {day: Date.now() / 1000 + 24 * 60 * 60, text: 'с 10:00 до 14:00'}

test.each([
  ['Могу приехать сегодня в 9 вечера.', tomorrow, false],
  ['Могу завтра в 18:00', tomorrow, false],
  ['Завтра в 11 утра устроит?', tomorrow, true],
  ['Сегодня не получится. Завтра в 12:00 можно?', tomorrow, true],
  ['Могу 3 марта утром, подойдёт?', tomorrow, false],
  ['Давайте в субботу в 11:00', {text: 'по будням после 17:00'}, false],
  ['Давайте во вторник и в четверг в 7 вечера', {text: 'по будням после 17:00'}, true],
  ['Могу в четверг', undefined, false],
])('a client has time when the order says so: %s', (proposal, schedule, suits) => {
  const description = 'Об отключении воды договорились на среду.'
  // An undefined schedule is spread over the sample order too and wipes out its "время обсудим",
  // which leaves the description as the only text here that names a day.
  const [answer] = talk([proposal], {schedule, description})
  expect(answer).toMatch(suits ? /^Да, это время подходит/ : /^Мне не подойдёт/)
})

// 2250 is above 1800, the most that is accepted for 1500, but "90" shows that it isn't for one
// hour. It is agreed to without being stored, so the second answer still gives the order's price.
test('a sum for more than an hour is no dearer hour, and is not taken for its price', () => {
  const price = {amount: 1500, unit: '₽/час'}
  expect(talk(['Занятие 90 минут за 2250 подойдёт?', 'И по какой цене?'], {price})).toEqual([
    'По цене договорились.',
    'По цене как в заказе: 1\u00a0500 ₽/час.',
  ])
})

test('a flat is told only to who has got the order', () => {
  expect(talk(['Какой у вас адрес?'], {isHired: false})).toEqual([
    'Алтуфьево, улица Лескова, 88. Подъезд и квартиру напишу перед встречей.',
  ])
})

test('a client who has nothing to say puts it off in other words each time', () => {
  const answers = talk([
    'Трубы давно меняли?',
    'А сифон какой?',
    'Стена бетонная?',
    'Плитка есть?',
    'Кран один?',
  ])
  expect(new Set(answers).size).toBe(4)
  expect(answers).not.toContain(undefined)
})
