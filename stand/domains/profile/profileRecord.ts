/*
 * Shapes a profile, a balance that the caller supplies and the site's address into one plain
 * object with fixed Russian captions and links. Nothing is stored: a call reads the profile as it
 * is then, and the clock only for the days on which bonuses burn. The total and the list of
 * bonuses come from the same array, so they agree; without bonuses they are 0 and an empty list.
 */
import {DAY, dayOf} from '../../dates'
import {type Bonus, isVerified, type Profile} from './profile'

export const publicId = ({id}: Profile) => `7${id}`

/** The profile as the app keeps it: who signed in, with what balance and in which state. */
export const profileRecord = (profile: Profile, balance: number, site: string) => ({
  id: profile.id,
  pid: publicId(profile),
  email: profile.email,
  phone: profile.phone,
  balance,
  minBalanceUnit: profile.minBalanceUnit,
  currency: 'руб.',
  currencyString: '₽',
  bonus: {
    value: profile.bonuses.reduce((sum, {count}) => sum + count, 0),
    details: profile.bonuses.map(bonusDetails),
    description: 'Бонусами можно оплатить до половины стоимости отклика.',
  },
  refundLink: `${site}/documents/refund/`,
  regState: {isRegProcess: profile.isInRegistration},
  status: {activ: profile.activ, wants: profile.wants, activdate: profile.activdate},
  isVerified: isVerified(profile),
  start_modal: profile.startModal,
  isTransactionsListRkeAvailable: true,
  whyShouldIPay: {
    caption: 'За что я плачу?',
    text: 'За возможность предложить клиенту свои услуги. Смотреть заказы и переписываться можно бесплатно.',
    howItWorksText: 'Как это работает',
    howItWorksLink: `${site}/documents/raznoe/`,
  },
  whenReturnMoney: {
    caption: 'Когда возвращаются деньги?',
    text: 'Если клиент не прочитал ваш отклик за семь дней или отменил заказ, деньги вернутся на баланс.',
    howItWorksText: 'Условия возврата',
    howItWorksLink: `${site}/documents/refund/`,
  },
})

/**
 * The day is counted from the moment of the call. Bonuses of 100 in 3 days and 200 in 40 add up to
 * 300, and only the first is in danger; exactly 7 days is not.
 */
const bonusDetails = ({count, burnsInDays}: Bonus) => ({
  count,
  burnDay: `до ${dayOf(Date.now() + burnsInDays * DAY)}`,
  isDanger: burnsInDays < 7,
})
