import type {Order} from '../board/order'
import {answerOf} from './clientAnswers'

const order = {
  id: '84010437',
  specialty: {booking: 'visit'},
  places: ['client'],
  location: {district: {name: 'Алтуфьево'}, address: 'улица Лескова, 88'},
  price: {prefix: 'от', amount: 1500, unit: '₽'},
  description: 'Старый смеситель прикипел. Новый уже купили.',
  client: {name: 'Вера'},
  photos: [] as unknown,
} as Order

/** Gives the client's answers to a specialist who has got the order. */
function talk(texts: string[], isHired = true) {
  const said: Parameters<typeof answerOf>[1]['said'] = []
  return texts.map(text => {
    const answer = answerOf(text, {order, isHired, said})
    said.push({isByClient: false, text, at: Date.now()}, {isByClient: true, text: answer, at: Date.now()})
    return answer
  })
}

test('a client keeps to what was agreed on', () => {
  expect(
    talk([
      'Смогу завтра в 11 утра. Подойдёт?',
      'Беру 1400 за час',
      'Напомните, во сколько мне приехать?',
      'И сколько это будет стоить?',
    ]),
  ).toEqual([
    'Да, это время подходит.',
    'По цене подходит.',
    'Как договорились: завтра в 11 утра.',
    'Как договорились: 1\u00a0400 ₽.',
  ])
})

test('a day that is refused is not the one that was agreed on', () => {
  const [, time] = talk([
    'Ой, в понедельник не могу. Давайте во вторник в 19:00.',
    'Так когда мне приходить?',
  ])
  expect(time).toBe('Как договорились: во вторник в 19:00.')
})

test.each([
  ['Так раковина на кухне или в ванной?', 'На кухне.'],
  ['Трубы давно меняли?', 'Я в этом не разбираюсь, посмотрите, пожалуйста, сами.'],
  ['Смеситель новый купили?', 'Новый уже купили.'],
  ['Напишите, пожалуйста, адрес.', /^Алтуфьево, улица Лескова, 88/],
  ['А какой этаж? Домофон работает?', 'Подъезд 3, этаж 2, квартира 70. Домофон работает.'],
  ['Трос у меня 5 метров. Материалы отдельно, 300 рублей, хорошо?', 'По цене подходит.'],
  ['Сколько вы готовы заплатить?', 'Как в заказе: от 1\u00a0500 ₽.'],
  ['Могу в среду к 9:00 за 1700 руб.', 'Да, и время, и цена подходят.'],
  ['Цена будет 5000 рублей, устраивает?', 'Это дорого. Как в заказе: от 1\u00a0500 ₽.'],
  ['Удобно ли вам обсудить заказ по телефону?', /^Лучше здесь, в чате/],
  ['Здравствуйте! Когда вам удобно?', 'Здравствуйте! Подстроюсь под вас. Предложите день и время.'],
  ['Добрый вечер!', 'Здравствуйте! Спасибо, что ответили. Когда вы могли бы начать?'],
  ['Могу в среду или в субботу вечером, что лучше?', 'Давайте в среду.'],
  ['Когда сломалось?', 'Я в этом не разбираюсь, посмотрите, пожалуйста, сами.'],
  ['Я подъехал. Какая квартира?', 'Хорошо, жду вас. Подъезд 3, этаж 2, квартира 70. Домофон работает.'],
])('a client answers what was asked: %s', (text, answer) => {
  expect(talk([text])).toEqual([typeof answer === 'string' ? answer : expect.stringMatching(answer)])
})

test.each([
  ['Могу приехать сегодня в 9 вечера.', 'Лучше как в заказе: завтра, с 10:00 до 14:00.'],
  ['Могу завтра в 18:00', 'Лучше как в заказе: завтра, с 10:00 до 14:00.'],
  ['Завтра в 11 утра устроит?', 'Да, это время подходит.'],
  ['Сегодня не получится. Завтра в 12:00 можно?', 'Да, это время подходит.'],
  ['Могу 3 марта утром, подойдёт?', 'Лучше как в заказе: завтра, с 10:00 до 14:00.'],
])('a client whose order names a day has time on no other: %s', (proposal, answer) => {
  const schedule = {day: Date.now() / 1000 + 24 * 60 * 60, text: 'с 10:00 до 14:00'}
  expect(answerOf(proposal, {order: {...order, schedule}, isHired: false, said: []})).toBe(answer)
})

test('a flat is told only to who has got the order', () => {
  expect(talk(['Какой у вас адрес?'], false)).toEqual([
    'Алтуфьево, улица Лескова, 88. Подъезд и квартиру напишу перед встречей.',
  ])
})
