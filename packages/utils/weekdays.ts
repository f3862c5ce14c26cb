// No screen reaches this.

const WEEKDAYS = {
  nominative: ['воскресенье', 'понедельник', 'вторник', 'среда', 'четверг', 'пятница', 'суббота'],
  accusative: ['воскресенье', 'понедельник', 'вторник', 'среду', 'четверг', 'пятницу', 'субботу'],
  genitive: ['воскресенья', 'понедельника', 'вторника', 'среды', 'четверга', 'пятницы', 'субботы'],
  dative: ['воскресенью', 'понедельнику', 'вторнику', 'среде', 'четвергу', 'пятнице', 'субботе'],
  instrumental: ['воскресеньем', 'понедельником', 'вторником', 'средой', 'четвергом', 'пятницей', 'субботой'],
  prepositional: ['воскресенье', 'понедельнике', 'вторнике', 'среде', 'четверге', 'пятнице', 'субботе'],
}

/** Sunday is 0, as in `Date.getDay`. */
export function getWeekdayDeclension(dayIndex: number, grammaticalCase: keyof typeof WEEKDAYS): string {
  const name = WEEKDAYS[grammaticalCase][dayIndex]
  if (!name) throw new Error('Day index must be between 0 and 6')
  return name
}
