/*
 * Checks which rows `generateFlatListData` gives and in what order, then how it marks ticks and
 * counts selected children. Both tests change a few inputs of one small specialty with three
 * services.
 */
import {fakeNode} from '~/entities/specialties/testing/fakeNode'
import {generateFlatListData, type ListInputs, SPECIALTY_LIST_ITEM} from './generateFlatListData'

const suggestion = (id: string) => ({id, title: 'алгебра', is_specialty: false, parent_id: '9'})
/**
 * Makes a service count as added although its id is in none of the lists.
 */
const forced = {isForcedAutoselected: true}

const rowsFor = (inputs: Partial<ListInputs>) =>
  generateFlatListData({
    dataType: 'specialty',
    mainSpecialty: fakeNode('1', {
      title: 'Математика',
      children: [fakeNode('2', {title: 'Алгебра'}), fakeNode('3', forced), fakeNode('4', forced)],
    }),
    search: '',
    isSaveRequired: false,
    onPressEditPrice() {},
    selectedItems: [],
    autoselectedItems: [],
    forcedAutoselectedUnselectedItems: [],
    pricesToSave: {},
    ...inputs,
  })

/**
 * The mixed case shows that the search ignores it. Suggestion '2' is already among the matches, so
 * just '7' may follow the header.
 */
const searching = {search: 'аЛГ', suggestions: [suggestion('2'), suggestion('7')]}

test.each<[string, Partial<ListInputs>, string[]]>([
  ['a specialty comes before its services', {}, ['1', '2', '3', '4']],
  ['suggestions follow the matches and do not repeat them', searching, ['2', 'other-specialties', '7']],
  ['pending changes hide the suggestions', {...searching, isSaveRequired: true}, ['2', 'free-spacer']],
  ['nothing matches', {search: 'гитара'}, ['free-spacer']],
  ['the project is missing', {dataType: 'project'}, ['free-spacer']],
])('%s', (_, inputs, ids) => {
  expect(rowsFor(inputs).map(({data}) => data.id)).toEqual(ids)
})

// The count is 1 for service '2' alone: '3' is half ticked too, but its id is in neither list.
// Service '4' is forced as well and unticked by the third list.
test('what the marketplace has added is half ticked until it is unticked; forced services are not counted', () => {
  const rows = rowsFor({
    selectedItems: ['1'],
    autoselectedItems: ['2'],
    forcedAutoselectedUnselectedItems: ['4'],
  })
  expect(rows.flatMap(row => (row.type === SPECIALTY_LIST_ITEM ? row.data : []))).toMatchObject([
    {checkboxState: 'selected', selectedChildrenCount: 1},
    {checkboxState: 'semiselected'},
    {checkboxState: 'semiselected'},
    {checkboxState: 'not_selected'},
  ])
})
