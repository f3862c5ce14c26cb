import {type Project, SelectionType, type SpecialtyNode} from './records'

type Condition = (node: SpecialtyNode) => boolean

/** These nodes and all below them, each before its children. */
export function flattenNodes(nodes: SpecialtyNode[] = [], found: SpecialtyNode[] = []) {
  for (const node of nodes) {
    found.push(node)
    flattenNodes(node.children, found)
  }
  return found
}

export const findNode = (projects: Project[], condition: Condition) =>
  flattenNodes(projects.flatMap(({specialties}) => specialties)).filter(condition)

/** In the order of the tree, and once for each place where a node stands. */
export function findNodeByIds(projects: Project[], ids: string[]) {
  const wanted = new Set(ids)
  return findNode(projects, ({id}) => wanted.has(id))
}

/** Children come before their parent. `withChildren` also takes every node above a match. */
export function findNodeIdsInSpecialty(
  node: SpecialtyNode,
  options: {condition: Condition; withChildren?: boolean},
): string[] {
  const below = (node.children ?? []).flatMap(child => findNodeIdsInSpecialty(child, options))
  return options.condition(node) || (options.withChildren && below.length) ? [...below, node.id] : below
}

/** The ids of the matches, of the nodes above them and of their projects. No screen reaches it. */
export const findNodesForConditionWithChildren = (projects: Project[], condition: Condition) =>
  projects.flatMap(({id, specialties}) => {
    const ids = specialties.flatMap(node => findNodeIdsInSpecialty(node, {condition, withChildren: true}))
    return ids.length ? [...ids, id] : []
  })

export const getChildrenIdsByCondition = (node: SpecialtyNode, condition: Condition) =>
  flattenNodes(node.children)
    .filter(condition)
    .map(({id}) => id)

export const generateIdForItem = (id: string) => `specialties-editor-item-${id}`

const isAllowed: Condition = ({selectionType}) => selectionType !== SelectionType.SELECTION_TYPE_FORBIDDEN

const followsParent = (child: SpecialtyNode, parent: SpecialtyNode) =>
  child.isSpecialty === false && !child.links?.some(({id, inh}) => id === parent.id && inh < 0)

/** The ids of the services that the selected ones bring with them, as children or by links. */
export function countAutoselected(projects: Project[], selected: string[], unselected: string[]) {
  const placesById = new Map<string, SpecialtyNode[]>()
  for (const node of findNode(projects, isAllowed)) {
    placesById.set(node.id, [...(placesById.get(node.id) ?? []), node])
  }

  const decided = new Set([...selected, ...unselected])
  const brought: string[] = []
  const stack = findNodeByIds(projects, selected)

  for (let node = stack.pop(); node; node = stack.pop()) {
    if (!decided.has(node.id)) brought.push(node.id)
    decided.add(node.id)
    for (const child of node.children ?? []) {
      if (!decided.has(child.id) && isAllowed(child) && followsParent(child, node)) stack.push(child)
    }
    for (const {id, inh} of node.links ?? []) {
      if (inh > 0 && !decided.has(id)) stack.push(...(placesById.get(id) ?? []))
    }
  }
  return brought
}
