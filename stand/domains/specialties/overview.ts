/*
 * Builds the services-and-prices overview of an account from its chosen services and its
 * questionnaire. overviewOf is the entry: it asks noticesOf for the warning about unchecked
 * services, then puts together blocks of details, each made from the account id. The specialties
 * block turns specialty trees into summary rows through itemOf, while the other two blocks read
 * questionnaire fields. Nothing is stored here; both sources come from the world and are read
 * again at each call.
 */
import {generatePriceString} from '~/entities/specialties/prices'
import type {
  OverviewBlock,
  OverviewItem,
  SpecialtiesNotice,
  SpecialtiesOverview,
  SpecialtyNode,
} from '~/entities/specialties/records'
import {flattenNodes} from '~/entities/specialties/tree'
import {appLink} from '../../appLink'
import type {Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createQuestionnaire} from '../settings/createQuestionnaire'
import {WORK_CONDITION_CODES} from '../settings/fields'
import {createChosenServices, isOffered} from './createChosenServices'

/**
 * Serves both as the id of the notice and as the key looked up in hiddenNotices, so the two must
 * stay the same for hiding to work.
 */
const UNCONFIGURED_WARNING = 'PROFILE_SERVICES_UNCONFIGURED_WARNING'
export const ADD_SERVICES_PATH = '/cabinet/services'

/**
 * An empty result of generatePriceString counts as no price.
 */
const hasPrice = (node: SpecialtyNode) => !!generatePriceString(node)

/**
 * Sums up one specialty. The specialty stands first in the search for a price, so its own price
 * wins over those of its services; otherwise the first offered service with a price supplies the
 * text. With no own price and two offered services, of which only the second has one, the row
 * shows the second's price, 2 selected services and 1 with a price.
 */
function itemOf(specialty: SpecialtyNode): OverviewItem {
  // Only the children are flattened, so the specialty itself is not passed in to be counted among
  // its services.
  const services = flattenNodes(specialty.children)
  const offered = services.filter(isOffered)
  const priced = [specialty, ...offered].find(hasPrice)
  return {
    id: specialty.id,
    title: specialty.title,
    description: offered
      .slice(0, 3)
      .map(({title}) => title)
      .join(', '),
    priceInfo: priced ? generatePriceString(priced) : 'цена не указана',
    isSpecifiedPrice: !!priced,
    isBlocked: specialty.selectionType === 'forbidden',
    isUnconfiguredByPrep: specialty.isUnconfiguredByPrep,
    totalServicesCount: services.length,
    selectedServicesCount: offered.length,
    servicesWithSpecifiedPriceCount: offered.filter(hasPrice).length,
  }
}

export function createOverviews(world: World) {
  const chosen = world.use(createChosenServices)
  const questionnaire = world.use(createQuestionnaire)

  function noticesOf(accountId: string, isInEditor: boolean): SpecialtiesNotice[] {
    const {unconfigured, hiddenNotices} = chosen.of(accountId)
    // One unconfigured entry is enough to show the notice, and the text names no number. An
    // account that has hidden it gets an empty list even while such entries remain.
    if (!unconfigured.size || hiddenNotices.has(UNCONFIGURED_WARNING)) return []
    return [
      {
        id: UNCONFIGURED_WARNING,
        type: 'warning',
        status: 'unconfigured',
        can_hide: true,
        title: 'Проверьте услуги',
        text: 'Часть услуг мы добавили за вас. Уберите лишние, чтобы получать только подходящие заказы.',
        button: isInEditor
          ? {title: 'Что нужно проверить', action: {id: 'OPEN_SERVICE_CHECKBOX_HELP'}}
          : {title: 'Проверить', deeplink: appLink('specialties')},
      },
    ]
  }

  function specialtiesBlock(accountId: string): OverviewBlock {
    const {prices} = chosen.of(accountId)
    // A specialty stays if it has an entry in prices or at least one offered service beneath it.
    // One with a price alone is therefore listed with an empty description and 0 selected
    // services.
    const own = chosen
      .specialtiesOf(accountId)
      .filter(specialty => prices.has(specialty.id) || flattenNodes(specialty.children).some(isOffered))
    return {code: 'specialties', title: 'Специальности', details: own.map(itemOf)}
  }

  function discountBlock(accountId: string): OverviewBlock {
    // Without a discount text the block is still returned, but with empty details. The conditions
    // block differs: it keeps a row for every code and fills in a placeholder.
    const title = questionnaire.text(accountId, 'skidka')
    const description = questionnaire.field(accountId, 'skidka').comment
    return {code: 'discount', title: 'Скидка', details: title ? [{id: 'skidka', title, description}] : []}
  }

  const conditionsBlock = (accountId: string): OverviewBlock => ({
    code: 'work_conditions',
    title: 'Условия работы',
    details: WORK_CONDITION_CODES.map(code => ({
      id: code,
      title: questionnaire.field(accountId, code).title,
      priceInfo: questionnaire.text(accountId, code) || 'не указано',
    })),
  })

  // Outside the editor there are three blocks. In the editor only the specialties remain, with a
  // link for adding services and the disableNativeEditor flag, and the notice's button opens help
  // instead of following a link.
  function overviewOf(caller: Caller, isInEditor = false): SpecialtiesOverview {
    const {id} = caller.account
    const overview = {title: 'Услуги и цены', notifications: noticesOf(id, isInEditor)}
    if (!isInEditor)
      return {...overview, details: [specialtiesBlock(id), conditionsBlock(id), discountBlock(id)]}
    return {
      ...overview,
      disableNativeEditor: chosen.of(id).disableNativeEditor,
      details: [{...specialtiesBlock(id), navigateToAddUrl: siteOf(caller) + ADD_SERVICES_PATH}],
    }
  }

  return {noticesOf, overviewOf}
}
