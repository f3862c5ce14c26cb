/*
 * Checks the tree searches and the automatic selection on one small tree of two specialties. Its
 * links cover each sign of `inh`, a loop and a forbidden target.
 */
import {fakeTree, fakeNode as node} from './testing/fakeNode'
import {countAutoselected, findNodeByIds, findNodesForConditionWithChildren} from './tree'

const linkedTo = (id: string, inh: number) => ({links: [{id, inh}]})

/**
 * Nodes 13 and 14 both stay out when "1" is selected: 13 has a negative link to that parent, and
 * 14 isn't explicitly `isSpecialty: false`.
 */
const tree = fakeTree(
  node('1', {
    isSpecialty: true,
    children: [
      node('11', {children: [node('111')]}),
      node('12', {selectionType: 'forbidden'}),
      node('13', linkedTo('1', -1)),
      node('14', {isSpecialty: undefined}),
    ],
  }),
  node('2', {
    isSpecialty: true,
    children: [
      node('21', linkedTo('22', 1)),
      node('22', linkedTo('21', 1)),
      node('23', {links: ['11', '12'].map(id => ({id, inh: 1}))}),
      node('24', linkedTo('13', 0)),
    ],
  }),
)

// The columns are the case, the selected ids, the unticked ids and the ids brought along.
test.each<[string, string[], string[], string[]]>([
  ['nothing', [], [], []],
  ['a specialty: only its plain services, at any depth', ['1'], [], ['11', '111']],
  ['a specialty with an unticked service: nothing below that', ['1'], ['11'], []],
  ['two services that link to each other', ['21'], [], ['22']],
  ['a link into another specialty, but never to a forbidden service', ['23'], [], ['11', '111']],
  ['a link to what is selected itself', ['23', '11'], [], ['111']],
  ['a link without a sign', ['24'], [], []],
])('what is selected automatically by %s', (_, selected, unselected, expected) => {
  // The walk uses a stack, so its order isn't that of the tree; sorting keeps the order out of the
  // check.
  expect(countAutoselected(tree, selected, unselected).sort()).toEqual(expected)
})

test('nodes are found in the order of the tree, and the way to a match from the bottom up', () => {
  expect(findNodeByIds(tree, ['21', '111', '1']).map(({id}) => id)).toEqual(['1', '111', '21'])
  expect(findNodesForConditionWithChildren(tree, ({id}) => id === '111')).toEqual([
    '111',
    '11',
    '1',
    'repetitor',
  ])
  expect(findNodesForConditionWithChildren(tree, () => false)).toEqual([])
})
