/*
 * Describes the questionnaire: which fields exist, which options each offers, and what two sample
 * accounts have answered. The questionnaire looks a field up by its code, merges the description
 * with the account's answer, and accepts only option ids listed here. A field with an empty option
 * list takes free text, kept as the single entry of `values`.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface Field {
  title: string
  /** None for a text field. */
  allowedValues: {id: string; label: string}[]
  isMultiply?: boolean
  placeholder?: string
  commentEnabled?: boolean
  commentRequired?: boolean
  alerts?: {description: string; icon?: string}[]
}

export interface Answer {
  /** The ids of the chosen options, or the text. */
  values: string[]
  /**
   * Read back as an empty string when it is missing.
   */
  comment?: string
}

/**
 * An option like the others when it is saved, but the one-line text of an answer leaves it out.
 */
export const NO_OPTION_ID = '-1'

/**
 * Ids are positions counted from 1, so "Перевод на карту" in `payment` is "2". Stored answers hold
 * these ids: a label inserted in the middle would change what they mean, while one added at the
 * end leaves them as they are.
 */
const options = (...labels: string[]) => labels.map((label, index) => ({id: String(index + 1), label}))

/** The app shows the label "?" as "Нет данных". */
const none = (label: string) => ({id: NO_OPTION_ID, label})

/**
 * Each code must be a key of `FIELDS`, since the questionnaire throws on an unknown one.
 */
export const WORK_CONDITION_CODES = ['guarantee', 'minOrder', 'payment', 'contract']

export const VISIBLE_MARK_CODES = ['taxStatus', 'languages', 'workHours']

/** The fields of the questionnaire, by code. */
export const FIELDS: Record<string, Field> = {
  skidka: {
    title: 'Скидка',
    allowedValues: [
      none('Нет скидки'),
      ...[5, 10, 15, 20, 30].map(id => ({id: String(id), label: `${id}%`})),
    ],
    commentEnabled: true,
    commentRequired: true,
    alerts: [{icon: 'info', description: 'Скидку видно в анкете и в откликах. Напишите, кому вы её даёте.'}],
  },
  guarantee: {
    title: 'Гарантия',
    allowedValues: [none('Без гарантии'), ...options('1 месяц', 'Полгода', '1 год', '2 года')],
    commentEnabled: true,
  },
  minOrder: {
    title: 'Минимальный заказ',
    allowedValues: [],
    placeholder: 'Например, от 1500 ₽ или от двух часов',
  },
  payment: {
    title: 'Способы оплаты',
    allowedValues: options('Наличные', 'Перевод на карту', 'По счёту для организаций'),
    isMultiply: true,
  },
  contract: {
    title: 'Работа по договору',
    allowedValues: [none('?'), ...options('Да', 'По желанию клиента', 'Нет')],
  },
  taxStatus: {
    title: 'Налоговый статус',
    allowedValues: [none('?'), ...options('Самозанятость', 'ИП', 'Организация')],
    commentEnabled: true,
    commentRequired: true,
    alerts: [{icon: 'info', description: 'Напишите в комментарии, какие документы получит клиент.'}],
  },
  languages: {
    title: 'Языки общения',
    allowedValues: options('Русский', 'Английский', 'Немецкий', 'Татарский', 'Узбекский', 'Жестовый'),
    isMultiply: true,
  },
  workHours: {title: 'Когда вы работаете', allowedValues: [], placeholder: 'Например, по будням с 10 до 19'},
}

const {marina, andrey} = SAMPLE_ACCOUNTS

/** By account id and field code. */
export const SAMPLE_ANSWERS: Record<string, Record<string, Answer>> = {
  [marina.id]: {
    skidka: {values: ['10'], comment: 'При оплате восьми занятий сразу'},
    payment: {values: ['1', '2']},
    taxStatus: {values: ['1'], comment: 'Присылаю чек после каждого занятия'},
    languages: {values: ['1', '2']},
    workHours: {values: ['По будням с 14 до 21, в субботу с 10 до 15']},
  },
  [andrey.id]: {
    guarantee: {values: ['3'], comment: 'На все работы'},
    minOrder: {values: ['От 1500 ₽']},
    languages: {values: ['1']},
  },
}
