/*
 * Builds the app's interface data from the state of one account, without changing that state.
 * Links and pictures are put together from the given site, and the invitation link also carries
 * the account id. TOP_UP_PROMO feeds both the promo and the refill limits: by its rule a top-up of
 * 5000 brings (5000 - 1000) * 0.1 = 400 bonuses, and one of 15000 or more brings 1400. The
 * captions spell out such numbers as plain text, so they have to be changed by hand together with
 * the values.
 */
import type {InterfaceData} from '~/entities/interface-data/types'
import type {Interface} from './sampleInterface'

/**
 * A path without the site: the route in the domain answers under it, and the message's modal gets
 * it with the site in front.
 */
export const MESSAGE_PICTURE = '/interface/message.svg'

/** This share of the part of a top-up between the two sums comes back as bonuses. */
export const TOP_UP_PROMO = {minAffectedSum: 1000, maxSum: 15000, multiplier: 0.1}

/** What the app applies all over: pictures, counts, limits and banners. An absent part is not shown. */
export const interfaceData = (
  {activeModerations, message, hasNewOrdersPicture, isRefillForbidden}: Interface,
  {id}: {id: string},
  site: string,
): InterfaceData => ({
  navigationBadges: hasNewOrdersPicture ? {newOrders: {uri: `${site}/uikit/icons/16/fireSolid.png`}} : {},
  activeModerations: activeModerations.map(profileItemCode => ({profileItemCode})),
  infoData: message && {
    type: message.type,
    modal: {
      image: {url: site + MESSAGE_PICTURE},
      title: message.title,
      caption: message.caption,
      button: {label: message.button},
    },
  },
  promoData: {
    balance: {
      multiplierData: {type: 'bonus', defaultValue: 3000, multiplier: TOP_UP_PROMO.multiplier},
      paymentFormCaptions: [
        {
          icon: `${site}/uikit/icons/24/giftSolid.png`,
          text: [
            {type: 'TEXT', text: 'Вернём бонусами 10\u00A0% от суммы сверх тысячи. '},
            {type: 'LINK', text: 'Условия акции', href: `${site}/documents/bonuses/`},
          ],
        },
      ],
    },
  },
  balanceRefillRestriction: {
    minSum: 100,
    maxSum: TOP_UP_PROMO.maxSum,
    maxRefillSum: 100000,
    minAffectedSum: TOP_UP_PROMO.minAffectedSum,
    inputCaption: 'От 100 до 100 000 ₽',
  },
  balanceRefillForbidden: isRefillForbidden ? refillForbidden(site) : undefined,
  referralBanner: {
    title: 'Пригласите коллегу',
    caption: 'Подарим по 500 бонусов вам и тому, кто придёт по вашей ссылке.',
    buttonText: 'Пригласить',
    secondaryButtonText: 'Условия',
    link: `${site}/invite/${id}`,
    secondaryLink: `${site}/documents/bonuses/`,
    shareTitle: 'Приглашение',
    shareMessage: `Здесь я нахожу клиентов. Регистрируйтесь по ссылке, и нам подарят бонусы: ${site}/invite/${id}`,
    variant: 'PURPLE',
    isFullWidthContent: false,
  },
})

/**
 * Included only while isRefillForbidden is set. It may stand below interfaceData, since it is
 * looked up when that function runs and not when it is defined.
 */
const refillForbidden = (site: string) => ({
  banner: {
    description: 'Пополнить баланс пока нельзя: мы проверяем ваши данные.',
    modal: {
      description: 'Проверка обычно занимает день. Пока она идёт:',
      list: ['заказы можно смотреть как обычно', 'переписка с клиентами доступна'],
      action: {label: 'Как проходит проверка', url: `${site}/documents/raznoe/`},
    },
  },
  action: {label: 'Правила', url: `${site}/documents/raznoe/oferta/`},
})
