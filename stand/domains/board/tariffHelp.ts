import type {TariffHelp} from '~/entities/ke-orders-entity/tariffHelp/tariffs'
import type {Order} from './order'
import {metroOf} from './orders/districts'

/** Explains the tariffs of an order. */
export const tariffDetails = (site: string): TariffHelp => ({
  blocks: [
    {
      title: 'Оплата за отклик',
      items: [
        {
          title: 'Когда списываются деньги',
          text: 'Сразу, как только вы откликнулись.\nЕсли клиент не прочитает отклик за семь дней, деньги вернутся на баланс.',
        },
        {title: 'Кому подходит', text: 'Тем, кто часто получает заказ после первого сообщения.'},
      ],
    },
    {
      title: 'Комиссия с заказа',
      items: [
        {
          title: 'Когда списываются деньги',
          text: 'После того, как вы договорились с клиентом.\nОткликнуться можно бесплатно.',
        },
        {link: {title: 'Условия для специалистов', url: `${site}/documents/raznoe/oferta/`}},
      ],
    },
  ],
})

/** Lists what has to be paid before a tariff can be chosen again. */
export const unpaidOrders = (orders: Order[]): TariffHelp => ({
  blocks: [
    {
      title: 'Заказы, которые нужно оплатить',
      items: [
        {
          text: 'После оплаты комиссии тариф снова станет доступен.',
          ordersToPay: orders.map(({id, title, location: {district, address}}) => ({
            id,
            subject: title,
            metros: district.colors.length ? [metroOf(district)] : [],
            address,
            tml_metric: 'Комиссия не оплачена',
          })),
        },
      ],
    },
  ],
})
