/*
 * Registers a one-step complaint form under the ID that the card's menu action in orderRecordOf
 * carries as well, which is how the two find each other. A complaint needs a reason, and the
 * farewell elements stand for the end of the form.
 */
import type {World} from '../../world'
import {createForms} from '../forms/createForms'
import {check, hint, radioGroup, spacer, textarea, title} from '../forms/elements'

export const COMPLAINT_FORM = 'ORDER_COMPLAINT'

/** The form behind the card's "Действия" menu. */
export function addComplaintForm(world: World) {
  const reasons = [
    check('spam', 'Реклама или спам'),
    check('fraud', 'Похоже на обман'),
    check('other', 'Другое'),
  ]
  world.use(createForms).add(COMPLAINT_FORM, {
    steps: () => [
      {
        id: 'reason',
        forward: 'Отправить',
        elements: [
          title('Что не так с заказом?'),
          spacer(8),
          radioGroup('reason', reasons),
          textarea('comment', 'Подробности'),
        ],
        // With a reason chosen, notice is false and not a text. The comment isn't looked at, so it
        // may stay empty.
        check: ({reason}) => ({notice: !reason && 'Выберите причину'}),
      },
    ],
    farewell: [
      title('Спасибо, жалоба отправлена'),
      hint('Проверим заказ в течение дня. Клиент о жалобе не узнает.'),
    ],
  })
}
