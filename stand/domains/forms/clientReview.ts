/*
 * Builds the form in which a specialist reviews a client: a mark first, then tags and a comment
 * that suit the mark. The steps are built anew from the values sent so far, which is how the
 * second step learns of the mark. Sending the last step stores the review in the order history
 * under the order's id, and the same history tells at the next opening that the order is already
 * reviewed.
 */
import type {World} from '../../world'
import {createOrderHistory} from '../board/createOrderHistory'
import {showDeal} from '../messenger/orderChats'
import type {Form, Step, Values} from './createForms'
import {check, checkboxGroup, element, field, hint, spacer, textarea, title} from './elements'
import {iconAt} from './surveys'

const PRAISE = {clear: 'Точное описание задачи', polite: 'Вежливое общение', paid: 'Оплата вовремя'}
const COMPLAINTS = {silent: 'Перестал отвечать', moved: 'Перенос встречи', unpaid: 'Не заплатил'}

/**
 * Used both to draw the checkboxes and to store the tags, so ticks left from the other mark are
 * not stored. With the mark 'bad' and `silent` ticked, the review gets 'Перестал отвечать'. Until
 * there is a mark, the praise is taken.
 */
const tagsFor = ({mark}: Values) => Object.entries(mark === 'bad' ? COMPLAINTS : PRAISE)

/**
 * Has no field named `mark`, so sending it leaves the mark empty and `onSubmitted` stores nothing.
 */
const ALREADY_REVIEWED: Step = {
  id: 'reviewed',
  forward: 'Понятно',
  elements: [title('Вы уже оставили отзыв'), hint('Он виден в карточке заказа.')],
}

/** What a specialist thinks of a client, once for each order. */
export function clientReview(world: World): Form {
  const reviewsOf = (accountId: string) => world.use(createOrderHistory).of(accountId).reviews
  return {
    steps({account, site, values, refId}) {
      // Who has given a mark is still at it, perhaps sending the last step again after a lost answer.
      if (!values.mark && reviewsOf(account.id).has(refId)) return [ALREADY_REVIEWED]
      return [
        {
          id: 'mark',
          forward: null,
          elements: [
            title('Как вам клиент?'),
            hint('Отзыв увидят только другие специалисты.'),
            field('RadioImageGroup', 'mark', {
              elements: [
                element('CheckImageItem', {id: 'good', label: 'Хорошо', icon: iconAt(site, 'like')}),
                element('CheckImageItem', {
                  id: 'bad',
                  label: 'Плохо',
                  icon: iconAt(site, 'dislike'),
                  backgroundColor: '#FFEDF0',
                }),
              ],
            }),
          ],
        },
        {
          id: 'details',
          forward: 'Оставить отзыв',
          elements: [
            title(values.mark === 'bad' ? 'Что пошло не так?' : 'Что понравилось?'),
            spacer(8),
            checkboxGroup(
              'tags',
              tagsFor(values).map(([id, label]) => check(id, label)),
            ),
            textarea('comment', 'Подробности, если хотите'),
          ],
        },
      ]
    },

    onSubmitted({account, refId, values}) {
      // "Понятно" sends the form too, without a mark, and a link may open it without an order.
      if (!values.mark || !refId) return
      // The key is the order, so sending the form again with other values replaces the review and
      // does not add a second one.
      reviewsOf(account.id).set(refId, {
        author: account.name.split(' ')[0] ?? '',
        isPositive: values.mark === 'good',
        tags: tagsFor(values).flatMap(([id, label]) => (values[id] ? label : [])),
        text: String(values.comment ?? '').trim(),
        at: Date.now(),
      })
      // Comes after the review is stored, and is not reached when there is nothing to store.
      showDeal(world, account, refId, 'Вы оставили отзыв о клиенте.')
    },

    farewell: [title('Спасибо за отзыв'), hint('Он поможет другим специалистам.')],
  }
}
