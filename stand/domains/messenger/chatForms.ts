import type {World} from '../../world'
import {createChats} from '../chats/createChats'
import {createForms} from '../forms/createForms'
import {input, text, textarea, title} from '../forms/elements'
import {createOffers} from '../orderOffers/createOffers'

/** The server's forms that an order's chat opens. */
export function addChatForms(world: World) {
  const forms = world.use(createForms)
  const chats = world.use(createChats)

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
        world
          .use(createOffers)
          .send(account.id, refId, {PRICE: String(values.price), DESCRIPTION: String(values.work ?? '')})
        const chat = chats.orderChat(account, refId)
        if (chat)
          chats.botWrites(chat, {text: `Вы предложили условия работы: ${values.price} ₽.`, isRead: true})
      },
    })
  }
}
