/*
 * Builds the forms with which a specialist can answer an order, as plain data. The kind of the
 * order picks the set: a bid, a question behind an info page, a commission form, or none. Small
 * builders wrap the slides, and each puts in a price hash made for its own form. That hash comes
 * back with the bid and lets the bid store tell commission bids apart.
 */
import type {
  BidFormElement,
  BidForms,
  BidSlide,
  InfoSlide,
  StavkaElement,
} from '~/entities/order/bid/bidForms'
import type {Order} from '../board/order'
import {kindOf} from '../orderCard/orderKinds'
import {MIN_PRICE} from '../standard/prices'
import {type BidPrice, CONTACT_PRICE, priceHashOf} from './bidPrices'
import {priceUnitsOf} from './priceUnits'

const priceFieldOf = (order: Order): StavkaElement => ({
  name: 'stavka',
  label: 'Стоимость работы',
  placeholder: 'Цена, ₽',
  required_message: 'Укажите стоимость',
  range: 0,
  range_access: true,
  edizms: priceUnitsOf(order),
})

const COMMENT = {
  name: 'comments4client',
  label: 'Сообщение клиенту',
  placeholder: 'Расскажите про свой опыт и уточните детали',
  required: true,
} satisfies BidFormElement

/**
 * It keeps the field name of COMMENT, so a question arrives under the same name as a message to
 * the client, and it stays required.
 */
const QUESTION = {...COMMENT, label: 'Вопрос клиенту', placeholder: 'Что вы хотите уточнить?'}

const CONTACTS: BidFormElement = {
  name: 'send_contacts',
  title: 'Контакты',
  label: 'Отправить клиенту мой номер телефона',
  value: true,
}

const COMFORT_BANNER: BidFormElement = {
  name: 'banner',
  id: 'comfort_subscription_banner',
  title: 'Тариф «Комфорт»',
  description: 'Платите раз в месяц и откликайтесь свободнее',
}

const COMMISSION: BidFormElement = {
  name: 'info_text',
  title: 'Комиссия 15 %',
  paragraphs: [
    'Вы платите, только если договоритесь с клиентом.',
    'Счёт придёт после того, как вы выполните заказ.',
  ],
}

const rulesOf = (site: string): BidFormElement => ({
  name: 'info_html',
  html: `<p>Откликаясь, вы принимаете <a href="${site}/documents/raznoe/oferta/">условия оферты</a>.</p>`,
})

/** The forms that an order offers to a specialist who has not answered it. */
export function bidFormsOf(
  order: Order,
  bidPrice: BidPrice,
  site: string,
  confirmedPrice = MIN_PRICE,
): BidForms {
  const {base, price} = bidPrice
  const ownPrice = priceFieldOf(order)
  // The slide is spread after the hash, so a slide that brought a price_hsh of its own would
  // replace it; none here does.
  const zayavka = (slide: BidSlide): BidForms => ({
    zayavka: {bidSlideData: {price_hsh: priceHashOf(order, 'zayavka', bidPrice), ...slide}},
  })
  const paid = {buttons: {zayavka: {label: `Откликнуться за ${price} ₽`, shortLabel: 'Откликнуться'}}}
  // The kind is both the key of the form and part of what the hash is made from, so the two can't
  // differ. The commission notice goes last, below whatever fields the caller passes.
  const commission = (kind: 'tml' | 'tml_utochn', elements: BidFormElement[]): BidForms => ({
    [kind]: {
      bidSlideData: {
        price_hsh: priceHashOf(order, kind, bidPrice),
        buttons: {zayavka: {label: 'Отправить'}},
        elements: [...elements, COMMISSION],
      },
    },
  })
  // A question has two slides: the info page, which differs by kind, and a form with one text
  // field, which is the same for both kinds.
  const question = (infoSlideData: InfoSlide): BidForms => ({
    tm_utochn: {
      infoSlideData,
      bidSlideData: {
        price_hsh: priceHashOf(order, 'tm_utochn', bidPrice),
        buttons: {zayavka: {label: 'Отправить вопрос'}},
        elements: [QUESTION],
      },
    },
  })

  // A kind without a case of its own gets the default, so a new kind is offered both a paid bid
  // and a commission form unless it is added here.
  switch (kindOf(order)) {
    case 'exactPrice':
      return zayavka({
        buttons: {zayavka: {description: 'Стоимость отклика спишется с баланса'}},
        promotionInfo: {title: 'Поднять отклик', description: 'Клиент увидит его первым', status: 1},
        elements: [
          {
            ...ownPrice,
            required: true,
            is_calc_price_available: true,
            description: 'Её можно будет уточнить в чате',
          },
          COMMENT,
          CONTACTS,
          rulesOf(site),
        ],
      })
    case 'leadGeneration':
      return zayavka({
        ...paid,
        paymentInfo: {price, old_price: base, currency: '₽'},
        elements: [ownPrice, COMMENT, COMFORT_BANNER],
      })
    // The only case that uses confirmedPrice. The field is shown but disabled, and its value is
    // that price as a string, or MIN_PRICE when the caller gives none.
    case 'standard':
      return zayavka({
        buttons: {
          zayavka: {label: 'Откликнуться бесплатно', crossLabel: `${base} ₽`, backgroundColor: '#1BB577'},
        },
        elements: [
          {
            name: 'stavka',
            label: 'Цена по тарифу',
            value: String(confirmedPrice),
            range: 0,
            is_disabled: true,
            edizm: '₽ за услугу',
          },
          {...COMMENT, required: false},
        ],
      })
    case 'infoSlide':
      return question({...infoPageOf(site), paymentType: 'PPK', price: CONTACT_PRICE, currency: '₽'})
    case 'freeInfoSlide':
      return question({
        form_title: 'Вопрос клиенту',
        elements: [
          {name: 'info_block', text: 'Этот вопрос бесплатный: клиент просил сначала уточнить детали.'},
        ],
        noPaymentNextButton: {buttonText: 'Задать вопрос', paymentMethod: {type: 'fromBalance'}},
      })
    case 'tmlUtochn':
      return commission('tml_utochn', [QUESTION])
    // With no elements the slide asks for neither price nor text. The bid store then falls back to
    // the price of the order, and an auto-assigned order is taken at once.
    case 'arepl':
    case 'autoAssigned':
      return zayavka({elements: []})
    case 'toTake':
    case 'finished':
      return {}
    // The two parts have different keys, zayavka and tml, so spreading one after the other keeps
    // both.
    default:
      // One card offers the commission tariff, and so does the chat of any client who has chosen the specialist.
      return {
        ...zayavka({...paid, elements: [ownPrice, COMMENT, CONTACTS]}),
        ...commission('tml', [ownPrice, COMMENT]),
      }
  }
}

/**
 * Declared below its use, which works because bidFormsOf reads it only when called, after the
 * module has loaded.
 */
const infoPageOf = (site: string): InfoSlide => ({
  form_title: 'Плата за контакт',
  infoLink: `${site}/documents/raznoe/oferta/`,
  elements: [
    {name: 'info_block', text: 'Задайте клиенту вопрос, если для отклика не хватает деталей.'},
    {
      name: 'info_text',
      title: 'Как это работает',
      paragraphs: [
        'Вы платите один раз, за начало переписки.',
        'Если клиент не прочитает вопрос за сутки, мы вернём деньги.',
      ],
    },
    {
      name: 'compound',
      block: {
        items: [
          {
            type: 'PARAM',
            label: 'Отвечают на вопросы',
            value: [{type: 'TEXT', text: '7 из 10 клиентов'}],
            valueType: 'DEFAULT',
          },
          {
            type: 'LINK',
            href: `${site}/documents/questions`,
            linkTitle: 'Статистика',
            label: 'Статистика',
          },
        ],
      },
    },
  ],
})

/** Who has sent a question finds the page before its form still open beneath: no button of it leads on any more. */
export const ANSWERED_FORMS: BidForms = {
  tm_utochn: {
    infoSlideData: {elements: [{name: 'info_block', text: 'Вы уже написали клиенту. Ответ придёт в чат.'}]},
  },
}
