import type {Story} from './contract'

const titles = [
  ['Как получить первый заказ', '#617EF8'],
  ['Отклики: что пишут лучшие', '#EE1B39'],
  ['Отзывы, которым верят', '#29C99E'],
  ['Перерыв без потери места', '#FF9D3F'],
  ['Что нового в приложении', '#8A5CF5'],
] as const

export const placeholderStories: Story[] = titles.map(([title, backgroundColor], index) => ({
  id: String(index + 1),
  title,
  titleColor: '#ffffff',
  backgroundColor,
  aspectRatio: 1,
  opened: false,
}))
