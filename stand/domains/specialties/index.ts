/*
 * Serves the catalogue, and a specialist's choice in it, to the app and the site: search, the
 * tree, price checks and saving. The trees come from `createChosenServices` with the account's
 * choice already laid over the catalogue, while the search reads the bare catalogue and doesn't
 * depend on the account. Registration feeds the same store: once that form is submitted, its
 * services are added to the account.
 */
import type {SpecialtyNode, SpecialtySuggest} from '~/entities/specialties/records'
import {flattenNodes} from '~/entities/specialties/tree'
import type {CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {createTypingSearch, findTyped} from '../board/searchWords'
import {createForms} from '../forms/createForms'
import {servicesIn} from '../forms/registration'
import {pageText} from '../legal/pageText'
import {CATALOGUE, holds, parentOf} from './catalogue'
import {checkPrice} from './checkPrice'
import {createChosenServices} from './createChosenServices'
import {diplomaCheck, newServiceRequest} from './forms'
import {ADD_SERVICES_PATH, createOverviews} from './overview'
import {SERVICES} from './services'

/**
 * Cuts only the results of a typed query; the suggestions for an empty one are one per project.
 */
const MOST_SUGGESTED = 20

const ADD_SERVICES_PAGE = {
  title: 'Добавление услуг',
  text: ['Напишите в поддержку, какие услуги вы оказываете, и мы добавим их в анкету.'],
}

/** Where nothing is called so, a specialty is found by its services, and a service by its specialty. */
const SEARCHED = CATALOGUE.flatMap(({specialties}) => specialties).flatMap(specialty =>
  flattenNodes([specialty]).map(node => ({
    node,
    name: node.title,
    words: node === specialty ? SERVICES[specialty.id] : specialty.title,
  })),
)

/**
 * A specialty has no parent node, so its `parent_id` is "0".
 */
const suggestionOf = ({id, title, isSpecialty}: SpecialtyNode): SpecialtySuggest => ({
  id,
  title: title.charAt(0).toUpperCase() + title.slice(1),
  is_specialty: !!isSpecialty,
  parent_id: parentOf(id)?.id ?? '0',
})

/**
 * `hasChildren` tells the app that there is more to load, which `getFullTreeForSpecialtyById` then
 * gives.
 */
const withoutChildren = ({children, ...node}: SpecialtyNode) => ({...node, hasChildren: !!children?.length})

export const domain: CreateDomain = world => {
  const chosen = world.use(createChosenServices)
  const {overviewOf, noticesOf} = world.use(createOverviews)

  const forms = world.use(createForms)
  forms.add('NEW_SERVICE_REQUEST', newServiceRequest)
  forms.add('DIPLOMA_CHECK', diplomaCheck)
  forms.onSubmitted('registration', ({account, values}) =>
    chosen.addSpecialties(account.id, servicesIn(values)),
  )

  return {
    mobile: {
      getSpecialtiesOverview: (data, caller) => overviewOf(caller, data.inSpecialtiesEditorViewMode),

      getSpecialtiesSuggests({searchQuery}) {
        // Before the first letter, one of each kind.
        if (!searchQuery.trim())
          return CATALOGUE.flatMap(({specialties}) => specialties.slice(0, 1).map(suggestionOf))
        const isCalledSo = createTypingSearch(searchQuery)
        const named = SEARCHED.filter(({name}) => isCalledSo(name))
        // The search through `findTyped` is a fallback: it runs only when no title matches.
        return (named.length ? named : findTyped(SEARCHED, searchQuery))
          .slice(0, MOST_SUGGESTED)
          .map(({node}) => suggestionOf(node))
      },

      // Only specialties that hold one of the required ids come whole; the others lose their
      // children and get `hasChildren` instead.
      getRootSpecialties: ({required_specialties_ids: required}, {account}) => ({
        notifications: noticesOf(account.id, true),
        projects: chosen.treeOf(account.id).map(project => ({
          ...project,
          specialties: project.specialties.map(specialty =>
            required.some(id => holds(specialty, id)) ? specialty : withoutChildren(specialty),
          ),
        })),
      }),

      getFullTreeForSpecialtyById({specialty_id: id}, {account}) {
        const specialty = chosen.specialtiesOf(account.id).find(specialty => holds(specialty, id))
        if (!specialty) throw new Refusal({title: 'Услуга не найдена'})
        return specialty
      },

      validatePrepService: checkPrice,

      savePrepServices(request, {account}) {
        const statuses = request.selected.map(price => checkPrice(price).status)
        // One error stops the whole request: with prices of 50 and 2000 neither is saved. A
        // warning doesn't: 300 is stored, and the answer still says "warning".
        if (statuses.includes('error')) return {status: 'error'}
        chosen.save(account.id, request)
        return {status: statuses.includes('warning') ? 'warning' : 'ok'}
      },
    },

    mutation: {
      kePrepHideAnketaNotification({type}: {type: string}, {account}) {
        // `of` returns the live record, so adding to its set is enough to keep the change.
        chosen.of(account.id).hiddenNotices.add(type)
        return {success: true}
      },
    },

    routes: [
      {
        method: 'GET',
        path: ADD_SERVICES_PATH,
        answer: () => ({
          headers: {'Content-Type': 'text/html; charset=utf-8'},
          body: pageText(ADD_SERVICES_PAGE),
        }),
      },
    ],
  }
}
