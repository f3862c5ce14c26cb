/*
 * Describes a form of eight steps, built from the helpers in `elements`, that shows what the form
 * protocol can draw and do. Steps with links or pictures are functions of the stand's address, and
 * the others are constants. Node ids have to differ between steps, because `createForms` merges
 * the values of all steps into one record and finds the step of a request by its node ids. The
 * form only shows things: it has no `onSubmitted` and stores nothing itself.
 */
import type {KEFormAction} from '~/entities/ke-forms/protocol/formRecords'
import type {Form, Step} from './createForms'
import {
  addressMap,
  block,
  button,
  check,
  checkboxGroup,
  copyGroup,
  dateInput,
  element,
  field,
  headline,
  hint,
  input,
  linkRun,
  node,
  orderedList,
  radioGroup,
  run,
  selector,
  shownWhenOn,
  spacer,
  text,
  textarea,
  title,
  toggle,
} from './elements'
import {iconAt} from './surveys'

/**
 * Plain strings and styled runs mix in one `text` call, and each becomes a part of the same
 * paragraph, so the spaces between them have to be written into the strings. The consent stands in
 * `sticky`, apart from the elements that are checked for required values.
 */
const texts = (site: string): Step => ({
  id: 'texts',
  cluster: 'Тексты',
  elements: [
    title('Тексты и картинки'),
    text(
      'Обычный, ',
      run('жирный, ', 'BODY_BOLD'),
      run('курсив, ', 'BODY_ITALIC'),
      run('цветной', 'BODY_UNDERLINE', 'SUCCESS500'),
      ', ',
      linkRun('ссылка', `${site}/documents/terms-of-use`),
      ' и значки ',
      {type: 'ICON', src: iconAt(site, 'like'), width: 16, height: 16},
      {type: 'ICON', src: `${site}/networks/vk.svg`, width: 16, height: 16},
    ),
    orderedList('Первый пункт', 'Второй пункт, такой длинный, что не помещается в одну строку'),
    spacer(20),
    element('ProgressBar', {
      count: 2,
      maxCount: 5,
      elementColor: 'BLUE500',
      elementColorNotChecked: 'GREY250',
    }),
    element('Review', {
      positive: true,
      tags: ['Заплатил вовремя'],
      caption: 'Приятно работать',
      name: 'Ирина',
      date: '12 мая',
    }),
    element('Notice', {variant: 'INNER', text: 'Заметное предупреждение'}),
    spacer(12),
    element('RowGroup', {
      layoutMode: 'FIT_CONTENT',
      elements: [
        element('DisplayIcon', {
          icon: iconAt(site, 'camera'),
          iconWidth: 32,
          iconHeight: 32,
          containerWidth: 64,
          containerHeight: 64,
          containerBackgroundColor: 'WARNING100',
          containerBorderRadius: 'M',
        }),
        text('Картинка и текст в одной строке'),
        field('Tag', 'fixed-tag', {label: 'Метка', value: node('fixed-tag', 'fixed')}),
      ],
    }),
  ],
  sticky: [checkboxGroup('consent', [check('agrees', 'Закреплённое согласие')])],
})

/**
 * Only `required` has to be filled: an empty text there keeps the specialist on this step. `city`
 * replaces the empty node of `input` with one that holds a value, as it cannot be typed in.
 * `hours` takes '2,5' but not '2,555', since the FLOAT pattern allows two digits after the comma
 * or point.
 */
const inputs = (site: string): Step => ({
  id: 'inputs',
  cluster: 'Поля',
  elements: [
    title('Поля'),
    ...block([
      input('required', 'Обязательное', {isRequired: true}),
      input('phone', 'Телефон', {maskType: 'PHONE', trailingIconUrl: iconAt(site, 'phoneCheck')}),
      selector(
        'source',
        'Откуда вы о нас узнали',
        {friends: 'От друзей', ads: 'Из рекламы', other: 'Другое'},
        {elements: [input('other-source', 'Откуда же')]},
      ),
    ]),
    element('DoubleInput', {
      elements: [
        input('from', 'Цена от', {type: 'INT', unit: '₽'}),
        input('to', 'Цена до', {type: 'INT', unit: '₽'}),
      ],
    }),
    input('hours', 'Часов на заказ', {type: 'FLOAT'}),
    input('city', 'Город', {isReadonly: true, value: node('city', 'Москва')}),
    textarea('story', 'Несколько строк'),
  ],
  // The error goes under `from`, so it shows at the first price. 3000 and 2000 give the error;
  // 3000 with an empty second price passes, because the app sends an empty number as 0 and `!!to`
  // is then false. The result false means no error.
  check: ({from, to}) => ({from: !!to && Number(from) > Number(to) && 'Первая цена больше второй'}),
})

/**
 * `dateInput` returns two elements, the input and its sheet, hence the spread; for `visit` they
 * are `visit` and `visit-sheet`, with the calendar `visit-day` inside. The calendar is required,
 * but the form does not check what lies in a sheet, so the day may be left out.
 */
const DATES: Step = {
  id: 'dates',
  cluster: 'Даты',
  elements: [
    title('Даты и время'),
    ...dateInput('visit', 'День визита'),
    field('TimePicker', 'time', {placeholder: 'Время', minTime: 9, maxTime: 17}),
    copyGroup(
      'trips',
      'Добавить поездку',
      ['Первая поездка', 'Вторая поездка'],
      [input('place', 'Куда'), ...dateInput('departure', 'День отъезда')],
    ),
  ],
}

/**
 * `rented` has an input in place of a label, and `car-model` stays hidden until the toggle `car`
 * is on. `photos` starts with 'true' and `travels` with an empty text, so the step opens with one
 * picture of each kind.
 */
const choices = (site: string): Step => ({
  id: 'choices',
  cluster: 'Выбор',
  elements: [
    title('Выбор'),
    radioGroup('tools', [
      check('own', 'Свой инструмент'),
      check('rented', [input('rented-from', 'Беру напрокат у')]),
    ]),
    shownWhenOn(toggle('car', 'Есть машина', {description: 'Покажем заказы за городом'}), [
      input('car-model', 'Марка'),
    ]),
    element('CollapsedGroup', {
      id: 'days',
      label: 'Рабочие дни',
      elements: [
        checkboxGroup('day-list', [
          check('weekdays', 'Будни'),
          check('weekends', [text('Выходные')]),
          check('holidays', 'Праздники'),
        ]),
      ],
    }),
    element('CheckboxImageGroup', {
      elements: [
        field('CheckImageItem', 'photos', {
          label: 'Снимаю',
          icon: iconAt(site, 'camera'),
          value: node('photos', 'true'),
        }),
        field('CheckImageItem', 'travels', {
          label: 'Выезжаю',
          icon: iconAt(site, 'pinMap'),
          backgroundColor: '#E6EBFF',
        }),
      ],
    }),
  ],
})

/**
 * In `mood` each id is also the name of its icon, so an id without such an icon cannot be added to
 * that list. The buttons of `answer` get no action, only an id.
 */
const answers = (site: string): Step => ({
  id: 'answers',
  cluster: 'Ответы',
  elements: [
    element('Notice', {variant: 'STATIC', text: 'Ответ сразу отправляет шаг'}),
    title('Ответ в одно касание'),
    field('RadioImageGroup', 'mood', {
      elements: ['like', 'dislike'].map(id => element('CheckImageItem', {id, icon: iconAt(site, id)})),
    }),
    field('RadioButtonGroup', 'answer', {
      elements: [button('Да', undefined, {id: 'yes'}), button('Нет', undefined, {id: 'no'})],
    }),
    // The app draws neither of these.
    field('SmsPin', 'pin'),
    field('HiddenInput', 'secret'),
  ],
})

const PICTURES: Step = {
  id: 'pictures',
  cluster: 'Фото и метки',
  elements: [
    element('RegistrationAvatar', {elements: [title('Фото и метки')]}),
    field('File', 'documents', {label: 'Документы', maxFiles: 3}),
    field('SuggestWithTags', 'regions', {suggestionType: 'REGISTRATION_REGION', inputPlaceholder: 'Регион'}),
  ],
}

/**
 * One call gives three nodes: `address`, `address-latitude` and `address-longitude`.
 */
const MAP: Step = {
  id: 'map',
  cluster: 'Карта',
  elements: [addressMap('address', [headline('Адрес на карте')])],
}

/**
 * The deeplink needs the bare host, so the scheme and a port are dropped. `new URL` throws on an
 * address without a scheme, and as `demo` builds all its steps at once, that would stop every step
 * and not just this one.
 */
function actions(site: string): Step {
  // The pairs are typed so that each action is checked against the protocol. The url of
  // `GET_PREV_STEP` is a step's id and has to change together with the id of the first step.
  const all: [string, KEFormAction][] = [
    ['Открыть страницу', {id: 'REDIRECT', url: `${site}/documents/terms-of-use`}],
    ['Открыть профиль', {id: 'REDIRECT', deeplink: `kedesk-react-app://${new URL(site).hostname}/profile`}],
    ['Открыть другую форму', {id: 'OPEN_FORM', formType: 'SUPPORT_PRIORITY', refId: 1}],
    ['К первому шагу', {id: 'GET_PREV_STEP', url: 'texts'}],
    ['Закрыть форму', {id: 'CLOSE'}],
    ['Вернуться', {id: 'BACK'}],
  ]
  // Takes one parameter, so it can be handed straight to `map`, whose index and array it ignores.
  const link = (id: string) => element('Link', {label: id, action: {id}})
  return {
    id: 'actions',
    cluster: 'Действия',
    forward: 'Готово',
    elements: [
      title('Действия'),
      ...all.map(([label, action]) => button(label, action, {elementSize: 'SMALL'})),
      button('Отправить', {id: 'SUBMIT'}, {elementColor: 'GREY500', buttonIcon: `${site}/networks/ok.svg`}),
      hint('Эти действия ничего не меняют:'),
      ...['RELOAD', 'REGISTRATION_START', 'REGISTRATION_SUCCESS'].map(link),
    ],
  }
}

/** Every kind of element and every action, for developers. */
export const demo: Form = {
  // The steps do not depend on the values, so their order is fixed. Sending the last one leads to
  // the first step that is unsent or has errors, since the stepper lets one skip ahead. Once all
  // eight are done the form closes, as it has neither final actions nor a farewell.
  steps: ({site}) => [
    texts(site),
    inputs(site),
    DATES,
    choices(site),
    answers(site),
    PICTURES,
    MAP,
    actions(site),
  ],
}
