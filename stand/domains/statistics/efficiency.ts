/*
 * Makes the answer about how often a specialist's bids win an order. bidEfficiency takes the
 * finished numbers and picks one of two forms: progress towards a sufficient number of bids, or a
 * comparison with similar specialists. Both share the heading and the article, and tipsWith adds a
 * tip of the form's own to the general ones.
 */
import type {KeProfileStatsBidEfficiency, KeProfileStatsTip} from '@vandro/network/schema.generated'

/** Fewer bids say nothing about their efficiency. */
const ENOUGH_BIDS = 10
/**
 * In per cent. The description, the diagram and the threshold of the alert all use these limits,
 * so a change here moves them together.
 */
const AVERAGE = {leftLimit: 20, rightLimit: 40}
const TITLE = 'Эффективность откликов'

/**
 * The personal tip stands second, after the advice to answer early. Its type is written before the
 * spread, so a type inside personalTip would take its place.
 */
const tipsWith = (personalTip: KeProfileStatsTip): KeProfileStatsTip[] => [
  {
    type: 'DEFAULT',
    title: 'Откликайтесь в первые полчаса',
    description: 'Клиенты чаще выбирают из тех, кто написал раньше других.',
  },
  {type: 'PERSONAL', ...personalTip},
  {
    type: 'DEFAULT',
    title: 'Пишите о задаче клиента',
    description: 'Задайте уточняющий вопрос и расскажите о похожем заказе: так отклик не похож на рассылку.',
  },
  {type: 'OTHER', title: 'Работайте с компьютера', description: 'На сайте удобнее сравнивать заказы.'},
]

export function bidEfficiency(bids: number, efficiency: number, site: string): KeProfileStatsBidEfficiency {
  const common = {
    tipsTitle: 'Как получать больше заказов',
    articles: [{title: 'Что такое средняя оценка', url: `${site}/documents/average-mark`}],
  }

  // Nine bids still give the progress form, ten give the comparison. The efficiency isn't used in
  // this branch, so its value doesn't matter for so few bids.
  if (bids < ENOUGH_BIDS) {
    const diagram = {
      type: 'PROGRESS',
      title: TITLE,
      description: `После ${ENOUGH_BIDS} откликов покажем, как часто клиенты выбирают вас, и сравним с другими специалистами.`,
      currentBidCount: bids,
      referenceBidCount: null,
    }
    const tips = tipsWith({
      title: 'Заполните анкету',
      description: 'Пока отзывов мало, клиенты выбирают по фото, опыту и ценам.',
    })
    // One diagram object serves both the full view and the summary, and no alert is sent in this
    // form.
    return {...common, diagram, summaryDiagram: diagram, tips}
  }

  const diagram = {
    type: 'RANGE',
    title: TITLE,
    description: `Доля откликов, после которых клиент выбрал вас. У похожих специалистов — от ${AVERAGE.leftLimit} до ${AVERAGE.rightLimit}%.`,
    currentBidCount: bids,
    efficiencyValue: efficiency,
    averageEfficiency: AVERAGE,
  }
  // Shown up to and including the right limit, not only below the average range: 30 and 40 both
  // bring it, 45 doesn't.
  const alert = {
    title: 'Клиенты могли бы выбирать вас чаще',
    description: 'Часть откликов остаётся без ответа. Посмотрите советы ниже.',
  }
  return {
    ...common,
    diagram,
    summaryDiagram: diagram,
    alert: efficiency <= AVERAGE.rightLimit ? alert : null,
    tips: tipsWith({
      title: 'Называйте цену сразу',
      description: 'На ваши отклики с точной ценой клиенты отвечают вдвое чаще.',
    }),
  }
}
