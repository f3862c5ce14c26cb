/*
 * Makes one order out of its number and a case of a trade. `makeOrder` settles who writes and in
 * what words, then passes one seeded generator through the helpers that add schedule, place,
 * prices, photos and badges. Schedule and place are worked out from the words as well, so that
 * they fit what the client says.
 */
import {newClient} from '../../chats/people'
import {type PhotoSubject, photoName, photoSize} from '../../pictures/photos'
import type {Order, OrderLocation, Photo} from '../order'
import type {CaseOfTrade} from './cases'
import {CLIENT_NAMES} from './clientNames'
import {cityDistricts, countryDistricts} from './districts'
import {makeSchedule} from './makeSchedule'
import {agreesWith, BADGES, CLIENT_TAGS, HEADER_ICONS, NOTICES, URGENT} from './marks'
import {idOfOrder} from './orderNumbers'
import type {Gender, OrderCase, Specialty} from './Specialty'
import {AT_ONCE} from './schedules'
import {type Random, seeded} from './seeded'

/** The same number and case make the same order, but for its times. */
export function makeOrder(
  number: number,
  {specialty, orderCase}: CaseOfTrade,
  {updatedAt, now}: {updatedAt: number; now: number},
): Order {
  // Each draw moves this generator on, so adding, removing or moving one, here or in a helper,
  // changes what the later draws give.
  const random = seeded(number)
  const gender = orderCase.from ?? specialty.from ?? random.pick<Gender>(['woman', 'woman', 'man'])
  // The default replaces only undefined: a case with null keeps it and gets no photos.
  const {title, photos: photoSubject = specialty.photos} = orderCase
  const text = inWordsOf(gender, orderCase.text)
  const schedule = makeSchedule(`${title} ${text}`, specialty.booking, {updatedAt, now}, random)
  const clientTags = random.chance(0.3) ? [random.pick(CLIENT_TAGS)] : []
  // Answers come one by one.
  const soFar = Math.min(random.pick(ANSWERS), Math.ceil((now - updatedAt) / (8 * MINUTE)))
  // An order 20 minutes old has at most 3 answers, as 1200 / 480 is rounded up, and one made this
  // second has 0. A number given by the case overrides that limit.
  const {answers = soFar} = orderCase
  const id = idOfOrder(number)
  const description = random.chance(0.35) ? `${text} ${random.pick(specialty.wishes)}` : text
  const isReposted = random.chance(0.15)
  const name = random.pick(CLIENT_NAMES[gender])

  return {
    id,
    specialty,
    title,
    description,
    updatedAt,
    isReposted,
    clientTags,
    places: orderCase.places ?? random.pick(specialty.places),
    location: makeLocation(`${title} ${text}`, random),
    ...makePrices(specialty, orderCase, random),
    schedule,
    photos:
      photoSubject && (orderCase.photoCount || random.chance(0.65))
        ? makePhotos(photoSubject, random, orderCase.photoCount)
        : [],
    badges: [
      ...(schedule?.text === AT_ONCE ? [URGENT] : []),
      ...someOf(BADGES, random).filter(agreesWith(clientTags)),
    ],
    answers,
    client: newClient({id, name, gender, isOnline: random.chance(0.1)}, {updatedAt, now}),
    noticeLabel: answers > 0 && random.chance(0.05) ? random.pick(NOTICES) : undefined,
    headerIcon: random.chance(0.1) ? random.pick(HEADER_ICONS) : undefined,
    asksRefuseReasons: random.chance(0.12),
    score: random.between(300, 999) / 1000,
  }
}

const MINUTE = 60
const ANSWERS = [0, 1, 1, 2, 2, 3, 3, 4, 5, 8]

/**
 * The man's form stands first. The lazy groups keep several brackets in one text apart.
 */
const inWordsOf = (gender: Gender, text: string) =>
  text.replace(/\[(.*?)\|(.*?)\]/g, gender === 'man' ? '$1' : '$2')

/**
 * The lookbehind lets a match begin only at the start of a word, so "задачу" isn't taken for
 * "дачу". `\b` wouldn't do, as it doesn't count Cyrillic letters as part of a word.
 */
const IS_IN_THE_COUNTRY =
  /(?<![а-яё])(дач[аеуи]|участ(ок|к)|частный дом|двухэтажный|за городом|бан[яюи]|теплиц|грядк|яму|газон|забор|яблон|бер[её]з)/i

function makeLocation(text: string, random: Random): OrderLocation {
  const isInTheCountry = IS_IN_THE_COUNTRY.test(text)
  const district = random.pick(isInTheCountry ? countryDistricts : cityDistricts)
  const street = random.pick(district.streets)
  return {
    district,
    address: isInTheCountry ? street : `${street}, ${random.between(2, 96)}`,
    metersToDistrict: random.between(2, 19) * 100,
    lat: district.lat + (random.next() - 0.5) / 90,
    lon: district.lon + (random.next() - 0.5) / 60,
  }
}

/** Some would rather agree on the price later. */
function makePrices({unit}: Specialty, {price, secondPrice, ...own}: OrderCase, random: Random) {
  // An order with two prices always shows them, and without "до". A case without a price gives no
  // price fields at all, not even the second.
  if (price === undefined || (!secondPrice && random.chance(0.06))) return {}
  const prefix = secondPrice || random.chance(0.5) ? undefined : 'до'
  return {
    price: {prefix, amount: price, unit: own.unit ?? unit},
    secondPrice: secondPrice && {amount: secondPrice[0], unit: secondPrice[1]},
  }
}

/** Several views of one thing, or several pages. */
function makePhotos(subject: PhotoSubject, random: Random, count?: number): Photo[] {
  const first = random.between(1, 40)
  const length = count ?? random.pick([1, 1, 2, 2, 3, 3, 4, 5, 7])
  // Pages are different pictures, other subjects are views of one: from 7, three photos are
  // numbers 7, 8 and 9, or number 7 in views 0, 1 and 2.
  const arePages = subject === 'notebook' || subject === 'textbooks'
  return Array.from({length}, (_, index) => ({
    original: arePages ? photoName(subject, first + index) : photoName(subject, first, index),
    ...photoSize(first + index),
  }))
}

/**
 * Takes a run of neighbours that wraps round the end, so nothing comes twice: of five choices,
 * from index 3 and with a count of 4, it gives those at 3, 4, 0 and 1.
 */
function someOf<T>(choices: T[], random: Random): T[] {
  const first = random.between(0, choices.length - 1)
  const count = random.pick([0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 4])
  return [...choices.slice(first), ...choices.slice(0, first)].slice(0, count)
}
