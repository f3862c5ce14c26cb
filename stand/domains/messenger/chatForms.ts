/*
 * Registers the forms of an order's chat under the type names by which they are opened: a guide
 * with only text, and two offer forms that share their fields and differ in heading. A submitted
 * offer goes to sendOffer with refId as the order's id.
 */
import type {World} from '../../world'
import {createForms} from '../forms/createForms'
import {input, text, textarea, title} from '../forms/elements'
import {sendOffer} from '../orderOffers/dealings'

/** The server's forms that an order's chat opens. */
export function addChatForms(world: World) {
  const forms = world.use(createForms)

  forms.add('chosen_tml_guide', {
    steps: () => [
      {
        id: 'guide',
        forward: 'Понятно',
        elements: [
          title('Клиент выбрал вас'),
          text(
            'Ответьте ему в чате: за это платить не нужно. Комиссия спишется, только когда вы выполните заказ.',
          ),
        ],
      },
    ],
  })

  const headings = {
    SUGGEST_ORDER_OFFER: 'Условия работы',
    SUGGEST_ORDER_OFFER_AFTER_CALL: 'Договорились по телефону?',
  }
  for (const [type, heading] of Object.entries(headings)) {
    forms.add(type, {
      steps: () => [
        {
          id: 'conditions',
          forward: 'Отправить клиенту',
          elements: [
            title(heading),
            input('price', 'Стоимость', {type: 'INT', unit: '₽', isRequired: true}),
            textarea('work', 'Что входит в работу'),
          ],
        },
      ],
      onSubmitted({account, refId, values}) {
        // The details are sent as text: a price of 3200 becomes "3200", and work left out becomes
        // an empty string.
        const details = {PRICE: String(values.price), DESCRIPTION: String(values.work ?? '')}
        sendOffer(world, account, refId, details)
      },
    })
  }
}
