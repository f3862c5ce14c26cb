/*
 * Connects the forms to the app: registers them by type in the world's shared store, then answers
 * queries, mutations and mobile methods from it. Form answers pass through withTypeNames on their
 * way out. Files and avatars travel by separate mobile calls; a form's values hold only the ids
 * that saveKEFormFile returned.
 */
import type {MutationUpdateKEFormArgs, QueryKeFormArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {Refusal} from '../../refusal'
import {createAvatars} from '../profile/createAvatars'
import {clientReview} from './clientReview'
import {createFormFiles} from './createFormFiles'
import {createForms} from './createForms'
import {demo} from './demo'
import {withTypeNames} from './fillStep'
import {registration} from './registration'
import {suggest} from './suggestions'
import {refuseOrder, SURVEYS} from './surveys'

export const domain: CreateDomain = world => {
  const forms = world.use(createForms)
  const files = world.use(createFormFiles)

  const all = {
    ...SURVEYS,
    registration: registration(world),
    REFUSE_ORDER: refuseOrder(world),
    client_review: clientReview(world),
    STORYBOOK_DEMO: demo,
  }
  // The keys are the types that a selector asks for, so renaming one makes its form unreachable
  // under the old type.
  for (const [type, form] of Object.entries(all)) forms.add(type, form)

  const bytesOf = async (file: File) => Buffer.from(await file.arrayBuffer())

  return {
    query: {
      keForm: ({selector, stepId}: QueryKeFormArgs, caller) =>
        withTypeNames(forms.show(selector, stepId, caller)),
    },

    mutation: {
      updateKEForm: ({selector, nodes}: MutationUpdateKEFormArgs, caller) =>
        withTypeNames(forms.submit(selector, nodes, caller)),
    },

    mobile: {
      getSuggest: params => ({suggestions: suggest(params)}),

      saveKEFormFile({file}, {account}) {
        if (!file) throw new Refusal({detail: 'Файл не приложен'})
        return {ppdocId: files.add(account.id, file)}
      },

      // The document is looked up together with the account, so an id is resolved among that
      // account's files.
      async getPpdocPreview({ppdocId}, {account}) {
        const document = files.find(account.id, ppdocId)
        if (!document) throw new Refusal({detail: 'Документ не найден'})
        return {base64: `data:image/jpeg;base64,${(await bytesOf(document)).toString('base64')}`}
      },

      // An unreadable photo is reported in the answer's errors, not thrown as a Refusal. Missing
      // and zero-byte files are treated alike.
      loadAvatarRegistration({avatar}, {account}) {
        if (!avatar?.size) return {errors: [{message: 'Не удалось прочитать фото'}]}
        world.use(createAvatars).put(account, avatar)
        return {}
      },
    },
  }
}
