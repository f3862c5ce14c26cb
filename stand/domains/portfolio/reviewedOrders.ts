import type {Caller} from '../../contract'
import type {PhotoSubject} from '../pictures/photos'
import {sampleOriginal} from './samplePortfolio'
import {servicesOf} from './views'

const ANOTHER_SPECIALIST = '2001'
/** The clients' photos are none of those in a portfolio. */
const VARIANT = 11

const reviewFile = (_id: string, subject: PhotoSubject, title: string | null, {headers}: Caller) => {
  const original = sampleOriginal(subject, VARIANT)
  return {_id, title, host: headers.host, original, urlOriginal: `//${headers.host}${original}`}
}

const doneBy = ({account}: Caller, orderTitle: string, serviceIds: number[]) => ({
  orderTitle,
  prep: {_id: account.id},
  pservices: servicesOf(serviceIds).map(({id, name}) => ({_id: id, name})),
})

/** Finished orders with their clients' reviews, by id. Whoever asks is taken for the one who did the work. */
export const REVIEWED_ORDERS = {
  77: (caller: Caller) => ({
    ...doneBy(caller, 'Подготовка к ЕГЭ по математике', [101, 10102]),
    reviews: [
      {
        provider: {_id: caller.account.id},
        oFiles: [
          reviewFile('7701', 'notebook', 'Пробник.jpg', caller),
          reviewFile('7702', 'blackboard', null, caller),
        ],
      },
      {
        provider: {_id: ANOTHER_SPECIALIST},
        oFiles: [reviewFile('7703', 'textbooks', 'Учебники.jpg', caller)],
      },
    ],
  }),
  78: (caller: Caller) => ({
    ...doneBy(caller, 'Физика, 8 класс', [103]),
    reviews: [{provider: {_id: caller.account.id}, oFiles: []}],
  }),
}
