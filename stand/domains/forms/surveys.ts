/*
 * Describes the short forms: refusing an order, complaining that it doesn't suit, support
 * priority, a psychologist's background and an introduction to a tariff. Each is plain data whose
 * steps function builds its elements when called. Only refuseOrder acts on submission and
 * therefore needs the world; the others are gathered in SURVEYS.
 */
import type {World} from '../../world'
import {setRefused} from '../orderRefuse/setRefused'
import {REFUSE_REASONS} from '../orderRefuse/surveys'
import type {Form, Values} from './createForms'
import {
  button,
  check,
  element,
  field,
  hint,
  input,
  linkRun,
  orderedList,
  radioGroup,
  run,
  spacer,
  text,
  title,
} from './elements'

export const iconAt = (site: string, name: string) => `${site}/uikit/icons/24/${name}.png`

/**
 * Shared by two forms, each of which gets new elements. The comment input is nested in the "other"
 * choice, the one case where checkReason demands it.
 */
const reasons = () =>
  radioGroup('reason', [
    ...REFUSE_REASONS.map(({readableCode, label}) => check(String(readableCode), String(label))),
    check('other', [input('comment', 'Другая причина')]),
  ])

/**
 * An empty reason gives the notice. With "other", a comment of spaces counts as missing; with any
 * listed reason the comment isn't looked at.
 */
const checkReason = ({reason, comment}: Values) => ({
  notice: !reason && 'Выберите причину',
  comment: reason === 'other' && !String(comment ?? '').trim() && 'Напишите пару слов',
})

/**
 * A function of the world, unlike the constant forms below, because submitting it marks the order
 * as refused.
 */
export const refuseOrder = (world: World): Form => ({
  steps: ({site, refId}) => [
    {
      id: 'reason',
      forward: 'Отказаться от заказа',
      elements: [
        title('Почему заказ не подходит?'),
        hint(`Заказ № ${refId}`),
        spacer(8),
        reasons(),
        text(run('Клиент не узнает причину. ', 'BODY_SMALL'), {
          ...linkRun('Правила сервиса', `${site}/documents/terms-of-use`),
          variant: 'BODY_SMALL',
        }),
      ],
      check: checkReason,
    },
  ],
  // The reason itself is not passed on; the order is marked refused for this account whichever one
  // was chosen.
  onSubmitted: ({account, refId}) => setRefused(world, account, refId, true),
})

/**
 * Asks the same reasons with the same check as refuseOrder, but has no onSubmitted, so the order's
 * state stays untouched.
 */
const orderNotSuitable: Form = {
  steps: () => [
    {
      id: 'reason',
      forward: 'Отправить',
      elements: [title('Что не так с заказом?'), spacer(8), reasons()],
      check: checkReason,
    },
  ],
}

/**
 * The two buttons are the answers, told apart by their ids, and forward is null. There is no
 * check.
 */
const supportPriority: Form = {
  steps: () => [
    {
      id: 'priority',
      forward: null,
      elements: [
        title('Насколько срочен вопрос?'),
        hint('Срочные вопросы по заказу поддержка разбирает первыми.'),
        field('RadioButtonGroup', 'priority', {
          elements: [
            button('Я уже у клиента', undefined, {id: 'urgent'}),
            button('Может подождать', undefined, {id: 'normal'}),
          ],
        }),
      ],
    },
  ],
}

/**
 * The maximum of 2 is the number of steps in psychology; adding a step there means changing it
 * here and renumbering the calls.
 */
const progress = (count: number) =>
  element('ProgressBar', {count, maxCount: 2, elementColor: 'SUCCESS500', elementColorNotChecked: 'GREY250'})

const psychology: Form = {
  steps: () => [
    {
      id: 'education',
      cluster: 'Образование',
      elements: [
        progress(1),
        spacer(24),
        title('Где вы учились на психолога?'),
        input('university', 'Вуз', {isRequired: true}),
        field('File', 'diploma', {label: 'Диплом', maxFiles: 2}),
      ],
    },
    {
      id: 'practice',
      cluster: 'Практика',
      forward: 'Отправить',
      elements: [
        progress(2),
        spacer(24),
        title('Сколько вы практикуете?'),
        input('years', 'Стаж', {type: 'INT', unit: 'лет', isRequired: true}),
      ],
    },
  ],
}

/**
 * A single page to read: it has no inputs and no check, so there is nothing that could hold it
 * back.
 */
const standardEntry: Form = {
  steps: () => [
    {
      id: 'welcome',
      forward: 'Понятно',
      elements: [
        title('Заказы с готовой ценой'),
        hint('Так работает тариф «Стандарт».'),
        orderedList(
          'Отметьте часы, когда вы свободны.',
          'Берите заказы без откликов: цена уже согласована с клиентом.',
        ),
      ],
    },
  ],
}

/** The forms that change nothing beyond themselves, unless another domain listens to them. */
export const SURVEYS: Record<string, Form> = {
  ORDER_NOT_SUITABLE: orderNotSuitable,
  SUPPORT_PRIORITY: supportPriority,
  psychology,
  zelko_standard_entry: standardEntry,
}
