/*
 * Keeps the birth date, the video login and the moderation statuses itself, and writes the other
 * texts straight into the profile it is handed. Reading goes through `contacts` and `about`, which
 * turn these sources into rows for the screens. Writing goes through `save`, which takes a row's
 * code and either stores the text or returns the reason for refusing it. The sample texts are
 * cloned for each store, so edits in one are not seen by another.
 */
import {formatPhoneBase} from '@vandro/utils/phones'
import type {ProfileItemRecord} from '~/entities/ke-profile-entity/ProfileRecord'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {Profile} from '../profile/profile'
import {PHONE_NUMBER} from '../specialties/checkPrice'

type Status = ProfileItemRecord['status']

interface Texts {
  /** "1990-03-12". */
  bdt?: string
  skype?: string
  /** By the item's code. */
  statuses: Record<string, Status>
}

const WAITING: Status = {text: 'На проверке', textHexColor: '#8A8A8A', icon: 'waiting', moderStatus: 10}

const rejected = (moderComment: string): Status => ({
  text: 'Не прошло проверку',
  textHexColor: '#E02935',
  icon: 'attention',
  moderStatus: 60,
  moderComment,
})

const SAMPLE_TEXTS: Record<string, Texts> = {
  [SAMPLE_ACCOUNTS.marina.id]: {bdt: '1990-03-12', statuses: {}},
  [SAMPLE_ACCOUNTS.andrey.id]: {
    skype: 'kotov.master',
    statuses: {name: rejected('Отчество не совпадает с паспортом. Исправьте его или отправьте имя ещё раз.')},
  },
}

const ONE_LINE = {multiline: false, largeMode: false, showClearButton: true}

/** They have no place in what clients read. */
const CONTACTS = [PHONE_NUMBER, /@|https?:/]

/**
 * A bare date is parsed as midnight UTC, so the format must use UTC too; a zone west of Greenwich
 * would show the day before. "1990-03-12" gives "12 марта 1990 г.", and `dayInWords` then cuts off
 * the ending.
 */
const dayFormat = new Intl.DateTimeFormat('ru-RU', {dateStyle: 'long', timeZone: 'UTC'})

export const dayInWords = (day: string) => dayFormat.format(new Date(day)).replace(/\sг\.$/, '')

/** False for "1990-02-30" too, which a date takes for the second of March. */
export const isDay = (text: string) => new Date(text).toJSON()?.slice(0, 10) === text

/** The texts of a profile that the specialist edits, with what the moderators make of them. */
export function createProfileTexts() {
  const all = structuredClone(SAMPLE_TEXTS)
  // The empty record is stored, not just returned, so what `save` writes to it is found by later
  // reads.
  const textsOf = ({id}: Profile) => (all[id] ??= {statuses: {}})

  return {
    /** Clients see the age, and not the day of birth. */
    ageOf(profile: Profile) {
      const {bdt} = textsOf(profile)
      if (!bdt) return undefined
      const [birth, today] = [new Date(bdt), new Date()]
      // `setFullYear` changes its date and returns the time in milliseconds, so it works on a
      // copy; otherwise the birth year on the next line would already be this year. Born
      // 1990-03-12 and asked on 1 March 2030: 40 - 1 = 39.
      const isBeforeBirthday = Number(today) < new Date(birth).setFullYear(today.getFullYear())
      return today.getFullYear() - birth.getFullYear() - Number(isBeforeBirthday)
    },

    contacts(profile: Profile, site: string): ProfileItemRecord[] {
      const {bdt, skype, statuses} = textsOf(profile)
      return [
        {
          ...ONE_LINE,
          code: 'name',
          title: 'Имя',
          text: profile.fullName,
          placeholder: 'Фамилия, имя и отчество, как в паспорте',
          maxLength: 100,
          status: statuses.name,
          notice: {type: 'info', message: 'Клиенты видят только имя и фамилию.'},
          successTitle: 'Имя сохранено',
          successMessage: 'Сверим его с паспортом в течение дня.',
        },
        {
          code: 'phone',
          title: 'Телефон',
          text: formatPhoneBase(profile.phone),
          placeholder: 'Добавьте номер, чтобы клиенты могли позвонить',
        },
        {
          ...ONE_LINE,
          code: 'email',
          title: 'Почта',
          text: profile.email,
          placeholder: 'Сюда приходят чеки и уведомления',
          placeholder_value: 'name@example.ru',
        },
        {
          code: 'bdt',
          title: 'Дата рождения',
          text: bdt && dayInWords(bdt),
          placeholder: 'Клиенты увидят только возраст',
          placeholder_value: 'дд.мм.гггг',
          extra: {value: bdt},
        },
        {
          ...ONE_LINE,
          code: 'skype',
          title: 'Логин для видеосвязи',
          text: skype,
          placeholder: 'Для работы дистанционно',
        },
        {
          code: 'link',
          title: 'Договор',
          text: 'Публичная оферта',
          extra: {link: `${site}/documents/raznoe/`},
        },
      ]
    },

    about: (profile: Profile): ProfileItemRecord[] => [
      {
        code: 'ugc2',
        title: 'О себе',
        text: profile.about,
        placeholder_value: 'Расскажите об опыте и о том, как вы работаете',
        fullHeightInput: true,
      },
    ],

    /** Gives the reason when the text is refused. */
    save(profile: Profile, code: string, given: string): string | undefined {
      const texts = textsOf(profile)
      const text = given.trim()
      switch (code) {
        case 'name': {
          const [surname, firstName] = text.split(/\s+/)
          if (!firstName || /[\d@]/.test(text)) return 'Напишите фамилию и имя, без цифр и знаков'
          // "Иванов Пётр Ильич" keeps all three words in `fullName`, while `name` becomes "Пётр
          // Иванов". One word alone is refused above, as `firstName` is then undefined.
          Object.assign(profile, {fullName: text, name: `${firstName} ${surname}`})
          // Any new name goes back to waiting, which replaces an earlier rejection together with
          // its comment.
          texts.statuses.name = WAITING
          return
        }
        case 'ugc2':
          // Neither pattern has the g flag, so `test` keeps no position between calls. An empty
          // text passes, which lets the specialist clear the field.
          if (CONTACTS.some(contact => contact.test(text))) return 'Уберите из текста телефон, почту и ссылки'
          profile.about = text
          return
        case 'email':
          if (/\s/.test(text)) return 'В адресе не может быть пробелов'
          profile.email = text
          return
        case 'bdt':
          // `isDay` wants exactly the form "1990-03-12", so "12.03.1990" is refused before the
          // comparison with the present moment.
          if (!isDay(text) || Date.parse(text) > Date.now()) return 'Проверьте дату рождения'
          texts.bdt = text
          return
        case 'skype':
          texts.skype = text
          return
        // The phone and the contract rows from `contacts` end up here, as they have no case of
        // their own.
        default:
          return 'Это поле нельзя изменить'
      }
    },
  }
}
