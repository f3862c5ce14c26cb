/*
 * Prices and sells packages of bids, and finds the package that can pay for a bid on a given
 * order. The screen stores the chosen services and the remote toggle per account, and prices and
 * offers are worked out from that choice. Buying builds an offer, passes it to the sales module,
 * and only when nothing is refused records the package with its end time and bids left. The
 * balance row, the screen and the bid check all read that record, and it stops counting once its
 * time is past. Choices and purchases live in two maps inside the closure, keyed by account id.
 */
import {plural} from '@vandro/utils/plural'
import uniq from 'lodash/uniq'
import upperFirst from 'lodash/upperFirst'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import type {SuggestItem} from '~/entities/suggest/SuggestItem'
import type {
  PrepZubsRequest,
  SubscriptionsData,
  SubscriptionTariff,
  SubscriptionTariffCategory,
  ZubsBuyAnswer,
  ZubsBuyRequest,
} from '~/modules/subscriptions/packages/packageRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY, dayOf} from '../../dates'
import type {World} from '../../world'
import {type Order as BoardOrder, isOnlyRemote} from '../board/order'
import {createSales, type Offer} from '../payments/createSales'
import {CATALOGUE} from '../specialties/catalogue'
import {createChosenServices} from '../specialties/createChosenServices'
import {daysUntil} from './offerTexts'

/** What the packages of one specialist can cover. */
interface Range {
  /** By id. */
  names: Record<number, string>
  /** Belongs to every package. */
  main?: number
  chosenAtFirst: number[]
  tree: SuggestItem[]
}

/**
 * Used in three places: chosen at first in the fixed range, given its own icon in the service
 * list, and answered with a hint about demand.
 */
const EXPENSIVE_SERVICE = 15

/**
 * The flat list a search runs over, while the tree below arranges the same subjects under
 * headings. An id has to be here before subject() accepts it, as its parameter is typed by these
 * keys.
 */
const SUBJECTS = {
  12: 'математика',
  15: 'подготовка к ЕГЭ',
  16: 'подготовка к ОГЭ',
  18: 'физика',
  19: 'химия',
  21: 'информатика',
  24: 'английский язык',
}

const cellOf = (id: number, name: string): SuggestItem => ({type: 'cell', code: String(id), name})
const subject = (id: keyof typeof SUBJECTS) => cellOf(id, SUBJECTS[id])

/**
 * The ids in chosenAtFirst must also be keys of names, since the screen looks up their titles
 * there.
 */
const MARINAS_RANGE: Range = {
  names: SUBJECTS,
  main: 12,
  chosenAtFirst: [12, EXPENSIVE_SERVICE],
  tree: [
    {type: 'section', code: 'school', name: 'Школьные предметы'},
    subject(12),
    subject(21),
    {type: 'group', code: 'science', name: 'естественные науки', items: [subject(18), subject(19)]},
    {type: 'multiSelect', code: 'exams', name: 'все экзамены', items: [subject(15), subject(16)]},
    {type: 'section', code: 'languages', name: 'Языки'},
    subject(24),
  ],
}

/**
 * The starting price of one bid, before tariffOf adds 10 for each service and 20 for remote
 * orders.
 */
const PRICE_OF_BID = 90

/**
 * The rate multiplies the full price, so 0.7 means 30 % off, the figure written by hand in the
 * label of the monthly category. The days value also sorts a plan into a category: only 7 and 30
 * are looked for, and a plan of another length would not be listed by its term.
 */
const PLANS = [
  {id: 1, limit: 10, days: 7, rate: 1},
  {id: 2, limit: 25, days: 7, rate: 0.9},
  {id: 3, limit: 50, days: 30, rate: 0.8},
  {id: 4, limit: 100, days: 30, rate: 0.7},
]
/**
 * Kept apart from the plans so that only an account with a trial can find its id. A rate of 0
 * makes the total 0 while the full price is still shown beside it.
 */
const TRIAL = {id: 9, limit: 5, days: 7, rate: 0}

type Plan = typeof TRIAL
type Order = Pick<ZubsBuyRequest, 'tariff' | 'selectedServicesIds'>

const NOT_ON_SALE = {title: 'Такого абонемента больше нет', message: 'Выберите другой.'}

export const isForPackage = ({zubsV2}: CreatePaymentRequest) => !!zubsV2

interface Choice {
  serviceIds: number[]
  isRemote: boolean
}

/**
 * The full price is the limit times the price of one bid. With two services and no remote orders,
 * plan 2 gives 25 × (90 + 20) = 2750, then 2750 × 0.9 = 2475 in total and 2475 / 7, rounded to
 * 354, per day. The full price is left out at a rate of 1, where it would equal the total.
 */
function tariffOf({id, limit, days, rate}: Plan, {serviceIds, isRemote}: Choice): SubscriptionTariff {
  const base = limit * (PRICE_OF_BID + 10 * serviceIds.length + (isRemote ? 20 : 0))
  const total = Math.round(base * rate)
  return {
    id,
    limit,
    title: String(limit),
    subtitle: 'откликов',
    price: {total, currency: '₽', base: rate < 1 ? base : undefined, perDay: Math.round(total / days)},
  }
}

function hintsFor(serviceIds: number[]) {
  const hint = (text: string) => ({
    text,
    icon: 'info_purple',
    textColor: '#A947D7',
    backgroundColor: '#F7E5FF',
  })
  if (serviceIds.length === 0) return [hint('Добавьте специальность, и мы покажем цены')]
  return serviceIds.includes(EXPENSIVE_SERVICE) ? [hint('На подготовку к ЕГЭ сейчас большой спрос')] : []
}

/** Packages of bids. */
export function createPackages(world: World) {
  const sales = world.use(createSales)
  const services = world.use(createChosenServices)
  // What was last chosen on the screen. An account without an entry gets the default from
  // choiceOf.
  const choices = new Map<string, Choice>()
  // One package per account: a new purchase overwrites the old one. Entries stay after they
  // expire, because hasTrial asks whether anything was ever bought.
  const bought = new Map<string, Choice & {plan: Plan; until: number; left: number}>()

  // Expiry is checked on reading, so no timer is needed. At the very moment of until the package
  // already counts as over.
  function runningOf(accountId: string) {
    const last = bought.get(accountId)
    return last && last.until > Date.now() ? last : undefined
  }

  /** Marina's subjects are sold one by one; to the others the specialties of their profile and those beside them. */
  function rangeOf(accountId: string): Range {
    if (accountId === SAMPLE_ACCOUNTS.marina.id) return MARINAS_RANGE
    const own = uniq(services.list(accountId).map(({specialtyId}) => Number(specialtyId)))
    // A whole project is kept as soon as one of its specialties is in the profile, which is how
    // neighbouring specialties get in. A profile with no services gets the entire catalogue, with
    // no main service and nothing chosen at first.
    const projects = CATALOGUE.filter(
      ({specialties}) => !own.length || specialties.some(({id}) => own.includes(Number(id))),
    )
    const tree = projects.flatMap(({id, title, specialties}): SuggestItem[] => [
      {type: 'section', code: id, name: upperFirst(title)},
      ...specialties.map(specialty => cellOf(Number(specialty.id), specialty.title)),
    ])
    const names = Object.fromEntries(
      projects.flatMap(({specialties}) => specialties).map(({id, title}) => [id, title]),
    )
    return {names, main: own[0], chosenAtFirst: own.slice(0, 2), tree}
  }

  // The default is worked out anew on each call and not stored, so it follows the profile until
  // the specialist changes something on the screen.
  const choiceOf = (accountId: string) =>
    choices.get(accountId) ?? {serviceIds: rangeOf(accountId).chosenAtFirst, isRemote: false}
  // Ends with the first purchase and does not return when that package runs out.
  const hasTrial = (accountId: string) => accountId === SAMPLE_ACCOUNTS.andrey.id && !bought.has(accountId)

  function categories(accountId: string): SubscriptionTariffCategory[] {
    const tariffs = (plans: Plan[]) => plans.map(plan => tariffOf(plan, choiceOf(accountId)))
    if (hasTrial(accountId)) return [{title: 'Пробная неделя', tariffs: tariffs([TRIAL])}]
    // Plan 2 is listed twice on purpose of the layout: by its term and again among the popular
    // ones, with the same id and price.
    return [
      {title: 'На неделю', tariffs: tariffs(PLANS.filter(({days}) => days === 7))},
      {
        title: 'На месяц',
        label: {text: 'до −30 %', icon: 'star'},
        tariffs: tariffs(PLANS.filter(({days}) => days === 30)),
      },
      {
        title: 'Чаще всего берут',
        label: {text: 'хит', icon: 'flame'},
        tariffs: tariffs(PLANS.filter(({id}) => id === 2)),
      },
    ]
  }

  // Without a term the whole tree comes back, headings included. With one, only names are
  // searched, ignoring case, so a heading is never found and the matches come as a flat list of
  // cells.
  function search(accountId: string, term: string) {
    const {names, tree} = rangeOf(accountId)
    if (!term) return tree
    return Object.entries(names)
      .map(([id, name]) => cellOf(Number(id), name))
      .filter(({name}) => name.toLowerCase().includes(term.toLowerCase()))
  }

  function screen(accountId: string, request: PrepZubsRequest, site: string): SubscriptionsData {
    const {names, main} = rangeOf(accountId)
    // The first opening only reads. Later requests replace the stored choice, and this must happen
    // before choiceOf below, or the prices would lag one step behind. The main service is put back
    // even if the request leaves it out, and uniq drops the copy when it was sent too.
    if (!request.initial)
      choices.set(accountId, {
        serviceIds: uniq([...(main ? [main] : []), ...(request.selectedServicesIds ?? [])]),
        isRemote: !!request.remoteToggleState,
      })
    const {serviceIds, isRemote} = choiceOf(accountId)
    const active = runningOf(accountId)
    return {
      type: 'tutors',
      screenTitle: 'Абонементы',
      title: 'Откликайтесь дешевле',
      text: 'Платите один раз за пакет откликов, а не за каждый по отдельности.',
      info: {text: 'Если клиент не прочитает отклик, он вернётся в абонемент.'},
      purchased: active && {
        tariff: {id: active.plan.id},
        daysLeftTitle: `Ещё ${daysUntil(active.until)}`,
        limitLeftTitle: `Осталось ${active.left} ${plural(active.left, 'отклик', 'отклика', 'откликов')}`,
        limitLeftSubtitle: `Абонемент действует до ${dayOf(active.until)}`,
      },
      // Nothing is sold that would cover no orders.
      tariffCategories: serviceIds.length ? categories(accountId) : [],
      services: {
        title: 'Специальности',
        addActionText: 'Добавить',
        selected: serviceIds.map(id => ({
          id,
          name: names[id] ?? '',
          removable: id !== main,
          icon: id === EXPENSIVE_SERVICE ? 'expensive' : undefined,
        })),
        labels: hintsFor(serviceIds),
        remoteToggle: {title: 'Дистанционные заказы', subtitle: 'Из любого города', on: isRemote},
      },
      warnings: active
        ? [
            {
              text: 'Новый абонемент заменит действующий',
              icon: 'info_red',
              textColor: '#FA2A48',
              backgroundColor: '#FFEDF0',
            },
          ]
        : [],
      conditionsUrl: `${site}/documents/packages/`,
      acceptButtonText: 'Купить абонемент',
      acceptFreeButtonText: 'Попробовать бесплатно',
    }
  }

  // Only the id of the sent tariff matters here; the plan itself comes from the lists above. An
  // account with a trial can buy nothing but the trial, and the others cannot find it.
  const planOf = (accountId: string, {tariff}: Order) =>
    (hasTrial(accountId) ? [TRIAL] : PLANS).find(({id}) => id === tariff.id)

  // The price is computed afresh from the services named in the order, while the remote setting
  // comes from the stored choice, as the order type used here has no such field.
  function offerOf(accountId: string, order: Order): Offer {
    const plan = planOf(accountId, order)
    const choice = {...choiceOf(accountId), serviceIds: order.selectedServicesIds}
    return {
      price: {
        kind: 'subscription',
        subject: 'Абонемент',
        money: plan ? tariffOf(plan, choice).price.total : 0,
      },
      refusal: plan ? undefined : NOT_ON_SALE,
      isFor: isForPackage,
    }
  }

  // A refusal returns before anything is recorded. The total the client sent goes along with the
  // offer computed here.
  function buy(accountId: string, order: Order & Pick<ZubsBuyRequest, 'checkTransaction'>): ZubsBuyAnswer {
    const {checkTransaction, tariff} = order
    const refused = sales.take(accountId, offerOf(accountId, order), {
      price: tariff.price.total,
      checkTransaction,
    })
    if (refused) return {success: false, alert: refused}
    // Looked up before the purchase is recorded, since recording it ends the trial and the trial
    // plan could then no longer be found.
    const plan = planOf(accountId, order)
    // Replaces a running package outright: neither its remaining bids nor its remaining days are
    // added to the new one.
    if (plan)
      bought.set(accountId, {
        plan,
        until: Date.now() + plan.days * DAY,
        serviceIds: order.selectedServicesIds,
        isRemote: choiceOf(accountId).isRemote,
        left: plan.limit,
      })
    return {success: true}
  }

  /** The row of the balance screen. */
  function entryPoint(accountId: string) {
    const active = runningOf(accountId)
    return {
      title: 'Абонементы',
      subtitle: 'Пакеты откликов со скидкой',
      description: active ? `Действует до ${dayOf(active.until)}` : '',
    }
  }

  /** The package that pays for a bid on this order. Marina's subjects have numbers of their own. */
  function packageFor(accountId: string, order: BoardOrder) {
    // Needs a running package with bids left, and one bought with the remote setting if the order
    // is remote only. The result is the stored record itself, so a change to its left shows up on
    // the next screen.
    const active = runningOf(accountId)
    if (!active?.left || (isOnlyRemote(order) && !active.isRemote)) return
    const isCovered =
      accountId === SAMPLE_ACCOUNTS.marina.id || active.serviceIds.includes(order.specialty.id)
    return isCovered ? active : undefined
  }

  return {search, screen, offerOf, buy, entryPoint, packageFor}
}
