/*
 * Builds the tree of projects, specialties and services once, when the module loads, from short
 * lists in other modules. `servicesOf` turns lines of text into numbered nodes, `node` adds the
 * defaults and the exceptions, and each project takes the specialties whose id starts with its
 * digit. No one's choices are stored here; the code that shows a specialist's tree copies these
 * nodes.
 */
import type {Project, SpecialtyNode} from '~/entities/specialties/records'
import {findNode, flattenNodes} from '~/entities/specialties/tree'
import type {Booking} from '../board/orders/Specialty'
import {SPECIALTIES} from '../board/orders/specialties'
import {PROJECTS, SERVICES} from './services'

type Units = SpecialtyNode['units']

const unitsNamed = (...names: string[]) => names.map((name, id) => ({id: String(id), name}))

/**
 * Unit ids are positions from 0. In all three lists "1" is the hour, which the sample prices rely
 * on as their default.
 */
const UNITS: Record<Booking, Units> = {
  lessons: unitsNamed('занятие', 'час', '45 минут', '90 минут'),
  visit: unitsNamed('услугу', 'час', 'выезд'),
  project: unitsNamed('услугу', 'час', 'м²'),
}

/** What sets a few nodes apart from the plain ones. */
const PECULIAR: Record<string, Partial<SpecialtyNode>> = {
  // School mathematics brings the exam of the ninth year with it.
  10101: {links: [{id: '10103', inh: 1}]},
  10104: {selectionType: 'notSelectable'},
  10106: {links: [{id: '101', inh: -1}]},
  10107: {isForcedAutoselected: true},
  10108: {
    selectionType: 'forbidden',
    forbiddenInfo: {
      description: 'Нужен диплом о высшем образовании.',
      button: {
        title: 'Подтвердить образование',
        linkTitle: 'Проверим за день',
        action: {id: 'open_ke_form_modal', value: 'DIPLOMA_CHECK'},
      },
    },
  },
  804: {
    selectionType: 'forbidden',
    forbiddenInfo: {
      description: 'Психологи подтверждают образование и практику.',
      button: {title: 'Заполнить анкету', action: {id: 'open_ke_form_modal', value: 'psychology'}},
    },
  },
}

/**
 * The order of the spreads matters: `rest` beats the defaults, and the exceptions beat both.
 */
const node = (id: string, title: string, units: Units, rest: Partial<SpecialtyNode>): SpecialtyNode => ({
  id,
  title,
  units,
  currency: '₽',
  selectionType: 'none',
  isSpecialty: false,
  ...rest,
  ...PECULIAR[id],
})

function servicesOf(parentId: string, lines: string[], units: Units): SpecialtyNode[] {
  return lines.map((line, place) => {
    // The id is the parent's id and a two-digit place, so the first line under "101" gets "10101".
    // Moving a line changes ids that `PECULIAR` and the sample prices refer to.
    const id = parentId + String(place + 1).padStart(2, '0')
    // "A [b|c]" gives the title "A" and the children "b" and "c", numbered under A's own id.
    // Without a bracket `below` is undefined, and the recursion ends.
    const [title = '', below] = line.replace(']', '').split('[')
    return node(id, title.trim(), units, below ? {children: servicesOf(id, below.split('|'), units)} : {})
  })
}

const specialties = SPECIALTIES.map(({id, name, booking}) => {
  const children = servicesOf(String(id), SERVICES[id]?.split(';') ?? [], UNITS[booking])
  return node(String(id), name, UNITS[booking], {isSpecialty: true, children})
})

/** The whole tree, with nothing chosen. */
export const CATALOGUE: Project[] = PROJECTS.map(({id, title, digit}) => ({
  id,
  title,
  specialties: specialties.filter(specialty => specialty.id.startsWith(digit)),
}))

export const ALL_NODES = findNode(CATALOGUE, () => true)

export const holds = (specialty: SpecialtyNode, id: string) =>
  flattenNodes([specialty]).some(held => held.id === id)

/**
 * Undefined for a specialty, as it is nobody's child.
 */
export const parentOf = (id: string) =>
  ALL_NODES.find(({children}) => children?.some(child => child.id === id))
