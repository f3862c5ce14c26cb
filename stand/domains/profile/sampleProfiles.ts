/*
 * Holds hand-written profiles for the sample accounts, filed under the ids of those accounts so
 * that the two sets stay joined. Each record gives only what sets its specialist apart, and
 * together they cover different states: a passed check, a name or a photo that differs, notices
 * with and without an offer, and a modal at the start. Being suspended or in registration is not
 * written in the last two records, which hold only personal details. Whoever reads a record must
 * supply the fields it leaves out before using it as a whole Profile.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Profile} from './profile'

/**
 * The ids of these accounts become the keys below, so an id changed in SAMPLE_ACCOUNTS carries its
 * profile along. Another account has to be named here and given a record of its own.
 */
const {marina, andrey, maxim, vera, irina, suspended, registering} = SAMPLE_ACCOUNTS

/**
 * Partial makes every field optional, and Pick makes these three required again, so a sample
 * without a name, gender or email doesn't compile.
 */
type SampleProfile = Partial<Profile> & Pick<Profile, 'fullName' | 'gender' | 'email'>

/**
 * Used twice, in the words of the notice and in its offer, so that what the specialist is asked to
 * confirm is exactly what would be put into the profile. Her record has no text about herself,
 * which leaves room for the suggestion.
 */
const IRINA_ABOUT = 'Преподаю английский взрослым и школьникам, занимаюсь дистанционно'

/** By account id. What a profile doesn't say is as for someone who has just begun. */
export const SAMPLE_PROFILES: Record<string, SampleProfile> = {
  [marina.id]: {
    fullName: 'Соколова Марина Викторовна',
    gender: 'female',
    email: 'marina.sokolova@example.ru',
    avatar: '/avatars/woman-1.png',
    bonuses: [
      {count: 100, burnsInDays: 3},
      {count: 200, burnsInDays: 40},
    ],
    badges: ['Паспорт проверен'],
    isHighlyPraised: true,
    verification: {state: 'passed'},
    about:
      'Преподаю математику и физику с 2013 года, готовлю к ОГЭ и ЕГЭ. Объясняю на примерах из жизни, после каждого занятия присылаю разбор ошибок. Занимаюсь у себя, у вас и дистанционно. Младшим помогаю подготовиться к школе.',
  },
  [andrey.id]: {
    fullName: 'Котов Андрей Павлович',
    gender: 'male',
    email: 'kotov.master@example.ru',
    avatar: '/avatars/man-2.png',
    minBalanceUnit: 0.01,
    verification: {state: 'nameDiffers', nameInPassport: 'Котов Андрей Петрович'},
    about:
      'Сантехник и электрик: смесители, бойлеры, розетки, щитки. Приезжаю со своим инструментом, на работу даю гарантию год.',
    notices: [
      {
        id: 'AVATAR_AI',
        title: 'Мы улучшили ваше фото',
        description: 'Убрали лишнее с фона и добавили света. Поставить его в анкету?',
        confirm: {text: 'Поставить', actionId: 'CONFIRM'},
        cancel: {text: 'Не нужно', actionId: 'CANCEL'},
        offer: {avatar: '/avatars/man-2-light.png'},
      },
    ],
    startModal: {
      title: 'На балансе долг',
      frequency_of_occurrence: 5,
      blocks: [
        {
          background: 'g200',
          items: [
            {type: 'PARAM', label: 'Баланс', value: [{type: 'TEXT', text: '−480 ₽'}], valueType: 'NEGATIVE'},
            {type: 'SEPARATOR'},
            {
              type: 'PARAM',
              label: 'Отклики',
              value: [{type: 'TEXT', text: 'после пополнения'}],
              valueType: 'DEFAULT',
            },
          ],
        },
      ],
      button: {text: 'Пополнить баланс', action: 'bill'},
    },
  },
  [maxim.id]: {
    fullName: 'Орлов Максим Игоревич',
    gender: 'male',
    email: 'orlov.remont@example.ru',
    avatar: '/avatars/man-4.png',
    verification: {state: 'passed'},
    about: 'Ремонтирую квартиры и кладу плитку, один или с напарником. Смету составляю до начала работ.',
  },
  [vera.id]: {
    fullName: 'Никитина Вера Олеговна',
    gender: 'female',
    email: 'vera.torty@example.ru',
    avatar: '/avatars/woman-4.png',
    badges: ['Паспорт проверен'],
    verification: {state: 'passed'},
    about: 'Пеку торты и собираю сладкие столы. Крем и начинку подбираем вместе, доставляю сама.',
  },
  [irina.id]: {
    fullName: 'Власова Ирина Андреевна',
    gender: 'female',
    email: 'irina.vlasova@example.ru',
    avatar: '/avatars/woman-2.png',
    verification: {state: 'photoDiffers'},
    notices: [
      {
        id: 'ABOUT_SUGGESTION',
        title: 'Мы составили рассказ о вас',
        description: `«${IRINA_ABOUT}». Добавить его в анкету?`,
        confirm: {text: 'Добавить', actionId: 'CONFIRM'},
        cancel: {text: 'Напишу сама', actionId: 'CANCEL'},
        offer: {about: IRINA_ABOUT},
      },
      {
        id: 'PHOTO_ADVICE',
        title: 'Фото получилось тёмным',
        description: 'Анкеты со светлым портретом клиенты открывают чаще.',
      },
    ],
  },
  [suspended.id]: {
    fullName: 'Лапин Игорь Сергеевич',
    gender: 'male',
    email: 'igor.lapin@example.ru',
    about: 'Собираю мебель, вешаю полки и карнизы.',
  },
  [registering.id]: {
    fullName: 'Белова Ольга Игоревна',
    gender: 'female',
    email: 'olga.belova@example.ru',
  },
}
