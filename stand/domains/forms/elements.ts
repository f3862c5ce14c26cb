/*
 * Makes plain objects in the shape of the form protocol, so that steps can be written briefly and
 * with checked types. Nearly everything goes through `element`, which adds the type and an empty
 * list of children, or through `field`, which also adds an empty text node under the element's id.
 * Where a builder takes `fields`, they are spread last and so replace its defaults. The builders
 * keep no state and the ids come from the caller, who has to keep them unique within a form.
 */
import type {
  CompoundText,
  ElementKind,
  ElementOf,
  KEFormBaseElement,
} from '~/entities/ke-forms/protocol/elementRecords'
import type {KEFormAction, KEFormFlatDataNode, PlainValue} from '~/entities/ke-forms/protocol/formRecords'

/** Builders of the elements of a step. A value's node has the id of its element. */

type Fields<Kind extends ElementKind> = Omit<ElementOf<Kind>, 'type'>
type NodeType = keyof typeof MEMBERS

/**
 * Names the member of `value` that holds a plain value of each type. `NodeType` is taken from
 * these keys, so a new type needs an entry only here.
 */
const MEMBERS = {STRING: 's', INT: 'i', FLOAT: 'f', BOOLEAN: 'b'} as const

/**
 * The type picks the member: `node('hours', 2, 'INT')` gives the value `{i: 2}`, and
 * `node('city')` gives `{s: ''}`. The type of `plain` is not tied to `type`, so the caller has to
 * pass a pair that fits.
 */
export const node = (id: string, plain: PlainValue = '', type: NodeType = 'STRING'): KEFormFlatDataNode => ({
  id,
  type,
  value: {[MEMBERS[type]]: plain},
})

/**
 * The empty list lets code walk the children without asking whether there are any. Passing
 * `elements: undefined` on purpose would replace it, since the fields come last.
 */
export const element = <Kind extends ElementKind>(type: Kind, fields?: Fields<Kind>): KEFormBaseElement => ({
  type,
  elements: [],
  ...fields,
})

/** An element that holds a text, empty at first. */
export const field = <Kind extends ElementKind>(type: Kind, id: string, fields?: Fields<Kind>) => ({
  ...element(type, {id, value: node(id)} as Fields<Kind>),
  ...fields,
})

export const run = (text: string, variant?: string, color?: string): CompoundText => ({
  type: 'TEXT',
  text,
  variant,
  color,
})
export const linkRun = (text: string, href: string): CompoundText => ({
  type: 'LINK',
  text,
  href,
  color: 'BLUE500',
})

/**
 * A string becomes a run without variant or color, so `text('a', run('b', 'TITLE'))` has two parts
 * and only the second is styled.
 */
export const text = (...parts: (string | CompoundText)[]) =>
  element('Text', {parts: parts.map(part => (typeof part === 'string' ? run(part) : part))})
export const title = (words: string) => text(run(words, 'TITLE'))
export const headline = (words: string) => text(run(words, 'HEADLINE'))
export const hint = (words: string) => text(run(words, 'BODY_SMALL', 'GREY450'))
export const spacer = (spaces: number) => element('Spacer', {spaces})

/**
 * Each item is a bare text object and does not go through `element`, so it has no list of
 * children.
 */
export const orderedList = (...items: string[]) =>
  element('OrderedList', {items: items.map(item => ({type: 'Text', parts: [run(item)]}))})

/**
 * The action may be left out for a button that stands for an answer within a group. A color in
 * `fields` wins over the grey.
 */
export const button = (label: string, action?: KEFormAction, fields?: Fields<'Button'>) =>
  element('Button', {label, action, elementColor: 'GREY200', ...fields})

/** A numeric one takes nothing but a number. */
export const input = (
  id: string,
  label: string,
  {type, ...fields}: Fields<'Input'> & {type?: 'INT' | 'FLOAT'} = {},
) =>
  field('Input', id, {
    label,
    placeholder: label,
    ...(type && {
      value: node(id, null, type),
      keyboardType: 'NUMERIC',
      pattern: type === 'INT' ? '^\\d{0,9}$' : '^\\d{0,9}([.,]\\d{0,2})?$',
    }),
    ...fields,
  })

export const textarea = (id: string, placeholder: string, fields?: Fields<'Textarea'>) =>
  field('Textarea', id, {placeholder, rows: 3, ...fields})

/** An input that opens a calendar, and the calendar's sheet. */
export const dateInput = (
  id: string,
  label: string,
  calendar?: Fields<'DatePicker'>,
): [KEFormBaseElement, KEFormBaseElement] => [
  input(id, label, {modalId: `${id}-sheet`, syncId: id}),
  element('Modal', {
    id: `${id}-sheet`,
    elements: [title(label), field('DatePicker', `${id}-day`, {syncId: id, isRequired: true, ...calendar})],
  }),
]

/** A row of a radio group or of a checkbox group; with children in place of a label, they stand beside the mark. */
export const check = (id: string, label: string | KEFormBaseElement[]) =>
  element('CheckItem', {
    id,
    value: node(id, false, 'BOOLEAN'),
    ...(typeof label === 'string' ? {label} : {elements: label}),
  })

/**
 * The group has a text node of its own under `id`, beside the boolean nodes that `check` gives its
 * rows.
 */
export const radioGroup = (id: string, rows: KEFormBaseElement[]) => field('RadioGroup', id, {elements: rows})
/**
 * Has no node of its own, unlike the radio group: each row answers under its own id, which is how
 * the client review reads its tags.
 */
export const checkboxGroup = (id: string, rows: KEFormBaseElement[]) =>
  element('CheckboxGroup', {id, elements: rows})

/**
 * Starts off, as a boolean false. `shownWhenOn` refers to the toggle by this id.
 */
export const toggle = (id: string, label: string, fields?: Fields<'Toggle'>) =>
  element('Toggle', {id, label, value: node(id, false, 'BOOLEAN'), ...fields})

/** The fields are shown while the toggle is on. */
export const shownWhenOn = (toggle: KEFormBaseElement, fields: KEFormBaseElement[]) =>
  element('Wrapper', {
    elements: [toggle, ...fields],
    conditionForHiding: fields.map(({id}) => ({
      toggleId: String(toggle.id),
      hiddenId: String(id),
      condition: {type: 'NOT_EQUAL', targetValue: 'true'},
    })),
  })

/**
 * `{ads: 'Из рекламы'}` becomes `{code: 'ads', name: 'Из рекламы'}`. The options keep the order in
 * which they are written, except that codes that are whole numbers come first, in rising order, as
 * in any JavaScript object.
 */
export const selector = (
  id: string,
  label: string,
  options: Record<string, string>,
  fields?: Fields<'Selector'>,
) =>
  field('Selector', id, {
    label,
    placeholder: label,
    options: Object.entries(options).map(([code, name]) => ({code, name})),
    ...fields,
  })

/** Draws fields as one block. */
export const block = (fields: KEFormBaseElement[]) =>
  fields.map((member, index) => ({
    ...member,
    groupParams: {isGroup: true, isFirst: index === 0, isLast: index === fields.length - 1},
  }))

/**
 * The fields are given once, as the pattern under `copy`; the group's own `elements` stays empty.
 */
export const copyGroup = (id: string, button: string, titles: string[], fields: KEFormBaseElement[]) =>
  element('CopyGroup', {id, button, titles, copy: {type: 'Copied', isRemovable: true, elements: fields}})

/** Its nodes are the address under `id`, and `${id}-latitude` and `${id}-longitude`. */
export const addressMap = (id: string, panel: KEFormBaseElement[]) =>
  field('AddressMap', id, {
    inputPlaceholder: 'Улица и дом',
    elements: [...panel, field('HiddenInput', `${id}-latitude`), field('HiddenInput', `${id}-longitude`)],
  })
