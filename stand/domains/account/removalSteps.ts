/*
 * Chooses the next screen of the dialogue about suspending or deleting a profile. Nothing is
 * stored between calls: removalStep goes through the answers in a fixed order, first the intent,
 * then a debt that stops a deletion, then the reason, and ends with a warning whose button names
 * the request to send.
 */
import type {Answers, StepDescription} from '~/modules/account/suspend/stepDescription'
import {appLink} from '../../appLink'

/**
 * What removalStep has to know besides the answers. The caller fills it in, so no ledger or
 * profile is read here.
 */
export interface Leaver {
  hasDebt: boolean
  /** Reviews can't be brought back, so their owner confirms a deletion by a code. */
  needsPin: boolean
}

const NEXT = {action: 'selectItem', text: 'Продолжить'} as const

const CHOOSE_ACTION: StepDescription = {
  code: 'chooseAction',
  screenTitle: 'Отключение анкеты',
  title: 'Что сделать с анкетой?',
  tip: {
    text: 'Хотите отдохнуть от заказов? Анкету можно не отключать.',
    deeplinkLabel: 'Сделать перерыв',
    deeplink: appLink('wants'),
  },
  selectItems: [
    {
      id: 'suspend',
      text: 'Отключить на время',
      description:
        'Клиенты перестанут видеть анкету\nОтзывы и баланс сохранятся, вернуться можно в любой момент',
    },
    {
      id: 'delete',
      text: 'Удалить навсегда',
      description: 'Удалим анкету, отзывы и переписку\nВосстановить их не получится',
    },
  ],
  bottomAction: NEXT,
}

/**
 * Two of these ids are compared further down: "noOrders" brings the tip about more services and
 * "mistake" the immediate action. Renaming either here must be followed there.
 */
const REASONS = [
  {id: 'noOrders', text: 'Мало подходящих заказов'},
  {id: 'expensive', text: 'Дорогие отклики'},
  {id: 'newJob', text: 'Больше не оказываю услуги'},
  {id: 'mistake', text: 'Анкета создана по ошибке'},
]

/** Who gives it is not talked out of leaving: the final action runs at once. */
const FINAL_REASON = 'mistake'

const MORE_SERVICES = {
  text: 'Заказов станет больше, если добавить в анкету новые услуги.',
  deeplinkLabel: 'Добавить услуги',
  deeplink: appLink('specialties'),
}

const DEBT: StepDescription = {
  code: 'error',
  title: 'Пока не можем удалить анкету',
  text: 'На балансе долг. Погасите его и возвращайтесь сюда.',
  tip: {
    text: 'Пополнить баланс можно картой или через СБП.',
    deeplinkLabel: 'К балансу',
    deeplink: appLink('balance'),
  },
}

export function removalStep({intent, reason}: Answers, {hasDebt, needsPin}: Leaver): StepDescription {
  if (!intent) return CHOOSE_ACTION
  const screenTitle = intent === 'delete' ? 'Удаление анкеты' : 'Отключение анкеты'
  // Debt stops only a deletion, never a suspension, and it does so before the reason is asked. The
  // title goes into a copy, so the shared DEBT stays as it is.
  if (intent === 'delete' && hasDebt) return {...DEBT, screenTitle}
  if (!reason)
    return {
      code: 'reason',
      screenTitle,
      title: 'Расскажите, почему уходите',
      selectItems: REASONS,
      bottomAction: NEXT,
    }

  // The part that both endings share. The reason "expensive", for example, gives no tip and
  // immediatlyAction false, while "mistake" gives no tip and true.
  const warning: StepDescription = {
    code: 'warning',
    screenTitle,
    tip: reason === 'noOrders' ? MORE_SERVICES : undefined,
    immediatlyAction: reason === FINAL_REASON,
  }
  // needsPin matters only for a deletion: with it the button leads to sendDeleteRequest, without
  // it straight to dangerouslyDeleteProfile.
  return intent === 'suspend'
    ? {
        ...warning,
        title: 'Отключить анкету?',
        text: 'Вы не сможете откликаться на заказы и писать клиентам, пока не восстановите её.',
        bottomAction: {action: 'sendSuspendRequest', text: 'Отключить анкету'},
      }
    : {
        ...warning,
        title: 'Удалить анкету навсегда?',
        text: 'Вместе с ней пропадут отзывы, рейтинг, бонусы и переписка с клиентами.',
        bottomAction: {
          action: needsPin ? 'sendDeleteRequest' : 'dangerouslyDeleteProfile',
          text: 'Удалить анкету',
        },
      }
}
