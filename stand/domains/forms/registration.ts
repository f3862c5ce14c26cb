/*
 * Builds the five-step form that turns a newcomer into an active account, and spreads its answers
 * over the stores at the end. Until onSubmitted runs, the steps only read the profile and check
 * values. Values are flat and keyed by node id, so chosen services and copied jobs are found by
 * their prefix and numbered ending. The ids in the elements and the names read in the checks and
 * in onSubmitted must therefore change together.
 */
import type {World} from '../../world'
import {SPECIALTIES} from '../board/orders/specialties'
import {createRecords} from '../experience/createRecords'
import {createWorkplaces} from '../geo/createWorkplaces'
import {createPortfolios} from '../portfolio/createPortfolios'
import {createProfiles} from '../profile/createProfiles'
import {createFormFiles} from './createFormFiles'
import type {Form, Step, Values} from './createForms'
import {
  addressMap,
  block,
  copyGroup,
  dateInput,
  element,
  field,
  headline,
  hint,
  input,
  node,
  selector,
  shownWhenOn,
  spacer,
  textarea,
  title,
  toggle,
} from './elements'

/**
 * Hours 0 to 23 with optional minutes: "9", "09" and "23:59" pass, "24" and "9:5" don't.
 */
const HOUR = /^([01]?\d|2[0-3])(:[0-5]\d)?$/
/**
 * Expects the spaces of the phone mask as well as the digits; the same number written without
 * spaces fails.
 */
const WHOLE_PHONE = /^\+7 \d{3} \d{3} \d\d \d\d$/

/**
 * A function, because the name already known for the account is filled in as the default.
 */
const about = (name: string): Step => ({
  id: 'about',
  cluster: 'О себе',
  actions: [{id: 'REGISTRATION_START'}],
  elements: [
    title('Давайте познакомимся'),
    hint('Клиенты увидят имя в ваших откликах.'),
    ...block([
      input('name', 'Имя и фамилия', {isRequired: true, value: node('name', name)}),
      selector('gender', 'Пол', {female: 'Женский', male: 'Мужской'}),
    ]),
    input('phone', 'Запасной телефон', {maskType: 'PHONE', keyboardType: 'NUMERIC'}),
    spacer(12),
    shownWhenOn(toggle('quiet', 'Не звонить вечером', {description: 'Клиенты смогут только писать в чат'}), [
      input('quiet-from', 'С какого часа', {
        maskType: 'TIME',
        keyboardType: 'NUMERIC',
        pattern: '^[\\d:]{0,5}$',
      }),
    ]),
  ],
  // Both fields are optional, so an empty one gives false, which means no error. The patterns are
  // tried only on what was typed.
  check: ({phone, 'quiet-from': hour}) => ({
    phone: !!phone && !WHOLE_PHONE.test(String(phone)) && 'В номере должно быть 11 цифр',
    'quiet-from': !!hour && !HOUR.test(String(hour)) && 'Такого времени нет',
  }),
})

const SERVICES: Step = {
  id: 'services',
  cluster: 'Услуги',
  elements: [
    title('Чем вы занимаетесь?'),
    hint('Мы будем подбирать заказы по этим услугам.'),
    spacer(16),
    field('SuggestWithTags', 'services', {
      suggestionType: 'SPECIALIZATION',
      inputPlaceholder: 'Найти услугу',
    }),
  ],
  // Each chosen tag arrives as its own value, "services.1" and so on, so one such key is enough to
  // pass. The error goes to the notice because it belongs to no single input.
  check: values => ({
    notice: !Object.keys(values).some(id => id.startsWith('services.')) && 'Выберите хотя бы одну услугу',
  }),
}

/** The specialties that were chosen, by id. */
export const servicesIn = (values: Values) =>
  Object.entries(values).flatMap(([name, id]) => (name.startsWith('services.') ? String(id) : []))

const ADDRESS: Step = {
  id: 'address',
  cluster: 'Адрес',
  elements: [addressMap('address', [title('Откуда вы выезжаете?'), hint('Клиенты не увидят точный адрес.')])],
  // Some places have no address.
  check: ({'address-latitude': latitude}) => ({notice: !latitude && 'Передвиньте карту или найдите адрес'}),
}

/**
 * Made anew on each call so that the latest allowed date is today's and not the day the process
 * started.
 */
const experience = (): Step => ({
  id: 'experience',
  cluster: 'Опыт',
  forward: 'Готово',
  elements: [
    title('Расскажите об опыте'),
    textarea('story', 'Что вы умеете лучше всего'),
    field('File', 'works', {label: 'Фото работ', maxFiles: 5}),
    spacer(12),
    headline('Где вы работали'),
    copyGroup(
      'jobs',
      'Добавить место работы',
      ['Первое место', 'Второе место', 'Третье место'],
      [
        input('employer', 'Компания', {isRequired: true}),
        ...dateInput('since', 'Начало работы', {
          minDate: '1980-01-01',
          // The Swedish way to write a day is the calendar's.
          maxDate: new Date().toLocaleDateString('sv-SE'),
        }),
      ],
    ),
  ],
})

/**
 * Pairs the fields of each copy by their ending: employer.1 "Водоканал" with since.1 "2019-03-01"
 * gives that text and the start 2019. A copy without an employer is dropped; one without a date
 * gets null, since Number('') is 0.
 */
const jobsIn = (values: Values) =>
  Object.entries(values).flatMap(([name, employer]) => {
    const [, copy] = name.match(/^employer(\..+)$/) ?? []
    const [year] = String(values[`since${copy}`] ?? '').split('-')
    return copy && employer ? {text: String(employer), start: Number(year) || null} : []
  })

export function registration(world: World): Form {
  const profiles = world.use(createProfiles)
  return {
    doneBefore: ['Телефон'],

    // Reads the profile on every call, which lets the heading suit an organisation and the photo
    // check see the current avatar.
    steps({account}) {
      const {name, avatar, isOrg} = profiles.of(account)
      const heading = title(isOrg ? 'Добавьте логотип' : 'Добавьте своё фото')
      const photo: Step = {
        id: 'photo',
        cluster: 'Фото',
        elements: [
          element('RegistrationAvatar', {
            elements: [
              heading,
              hint('Без фото анкету не опубликовать: клиенты хотят знать, кто к ним придёт.'),
            ],
          }),
        ],
        // The photo is uploaded outside the form's values, so this check ignores them and uses the
        // avatar read when steps was called. A later upload is noticed after the next call of
        // steps.
        check: () => ({notice: !avatar && 'Добавьте фото, чтобы опубликовать анкету'}),
      }
      return [about(name), SERVICES, ADDRESS, photo, experience()]
    },

    // Changes the given account and its profile in place, then adds records to the other stores.
    // Repeating it with the same values saves the jobs and photos again.
    onSubmitted({account, values}) {
      const name = String(values.name).trim()
      Object.assign(account, {name, state: 'active'})
      const profile = profiles.of(account)
      Object.assign(profile, {name, isInRegistration: false, about: String(values.story ?? '')})
      // Gender may be left open; anything but the two known values leaves the profile's as it was.
      if (values.gender === 'male' || values.gender === 'female') profile.gender = values.gender
      // A missing coordinate becomes NaN, which is falsy like 0, so no workplace is begun below
      // without both numbers.
      const [lat, lon] = [Number(values['address-latitude']), Number(values['address-longitude'])]
      // One chosen specialty that can be done remotely is enough. Ids are compared as strings
      // because form values hold them so.
      const canWorkRemotely = SPECIALTIES.some(
        ({id, places}) => servicesIn(values).includes(String(id)) && places.flat().includes('remote'),
      )
      if (lat && lon) world.use(createWorkplaces).begin(account.id, {lat, lon}, canWorkRemotely)
      for (const {text, start} of jobsIn(values)) {
        const years = {start, toggle: true}
        const record = {
          sectionType: 'exp',
          status: 'inProgress',
          text,
          years,
          documentType: 'nodocs',
        } as const
        world.use(createRecords).save(account.id, record)
      }
      // The File field keeps its ids in one comma-separated string. With no files the split yields
      // a single empty id, and ids that find no file are skipped.
      for (const id of String(values.works ?? '').split(',')) {
        const file = world.use(createFormFiles).find(account.id, id)
        // Not awaited: the form ends before the photos are necessarily in the portfolio.
        if (file) void world.use(createPortfolios).addPhoto(account.id, file, {title: '', serviceIds: []})
      }
    },

    // The link makes the app read the profile again, and replaces the form with the board.
    finalActions: ({site}) => [
      {id: 'REGISTRATION_SUCCESS'},
      {id: 'REDIRECT', deeplink: `kedesk-react-app://${new URL(site).hostname}/orders`},
    ],
  }
}
