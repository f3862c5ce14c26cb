import {$$_startPerf, $$_stopPerf, PerfKeysTemplates as Keys, measure} from '@vandro/analytics/performance'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {sendOnce} from '@vandro/ke-common/saving/sendOnce'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {LoggedOutError} from '@vandro/network/networkErrors'
import {setIsBidTemplateSaving} from '~/entities/ke-orders-entity'
import type {BidTemplate, TemplateDraft, TemplateId} from './mobileMethods'
import {gotOrderBidTemplateData, isLoadingBidTemplates} from './ordersBoard'

// But for the saving, none of these thunks fails: each logs its own failure and, where the specialist waits for it,
// offers a retry.

const getBidTemplates = () => apiV2RequestCreator('getTemplates')({})
const findBidTemplate = async ({id, name, text}: TemplateDraft) =>
  (await getBidTemplates())?.templates.find(
    one => (!id || one.id === id) && one.name === name && one.text === text,
  )
const saveBidTemplate = (template: TemplateDraft) =>
  sendOnce<unknown>(
    `template ${JSON.stringify(template)}`,
    () => apiV2RequestCreator(template.id ? 'editTemplate' : 'createTemplate')(template),
    () => findBidTemplate(template),
  )
const deleteBidTemplate = ({id}: BidTemplate) => apiV2RequestCreator('deleteTemplate')({id})
const setUsedBidTemplate = (id: TemplateId) => apiV2RequestCreator('setUsedTemplate')({id})

export const templateSubject = (id: TemplateId) => `template-${id}`

const loads = createAttempts()

interface Step {
  mark: string
  logAs: string
  retry?: {message: string; thunk(): AppThunk<Promise<unknown>>}
  /** A failure that it denies is logged and not shown. */
  isWanted?(): boolean
}

/** Tells whether the work was done. */
const attempt =
  (
    {mark, logAs, retry, isWanted = () => true}: Step,
    work: () => Promise<unknown>,
  ): AppThunk<Promise<boolean>> =>
  dispatch =>
    measure(mark, async () => {
      try {
        if (!(await hasSession(dispatch))) return false
        await work()
        return true
      } catch (error) {
        chooseErrorLogLevel({error, tags: [DomainEnum.KE_ORDER_TEMPLATE]}, `${LogTags.Templates} ${logAs}`)
        if (retry && isWanted())
          dispatch(
            showRetryAlert({error, message: retry.message, onPressRetry: () => void dispatch(retry.thunk())}),
          )
        return false
      }
    })

export const getOrderBidTemplates =
  (isSilent = false): AppThunk<Promise<void>> =>
  async dispatch => {
    const load = loads.begin()
    const retry = {message: 'Не удалось обновить шаблоны заявок', thunk: () => getOrderBidTemplates(isSilent)}
    await dispatch(
      attempt(
        {mark: Keys.CompleteLoad, logAs: 'Failed to fetch templates.', retry, isWanted: load.isCurrent},
        async () => {
          if (!isSilent) dispatch(isLoadingBidTemplates(true))
          const data = await measure(Keys.Request, getBidTemplates)
          if (!data) throw new Error('The answer holds no templates')
          $$_startPerf(Keys.Dispatch)
          if (load.isCurrent()) dispatch(gotOrderBidTemplateData(data))
          $$_stopPerf(Keys.Dispatch)
        },
      ),
    )
    if (load.isCurrent()) dispatch(isLoadingBidTemplates(false))
  }

/** Shows a saved change at once: the load after it may fail. */
const changeShownTemplates =
  (change: (templates: BidTemplate[]) => BidTemplate[]): AppThunk =>
  (dispatch, getState) => {
    const data = getState().ordersBoard.bidTemplateData
    if (data) dispatch(gotOrderBidTemplateData({...data, templates: change(data.templates)}))
  }

/** Fails when the template has not been saved. */
export const saveOrderBidTemplate =
  (template: TemplateDraft): AppThunk<Promise<void>> =>
  dispatch =>
    measure(Keys.SaveCompleteLoad, async () => {
      if (!(await hasSession(dispatch))) throw new LoggedOutError()
      dispatch(setIsBidTemplateSaving(true))
      try {
        await saveBidTemplate(template)
        dispatch(
          changeShownTemplates(shown =>
            shown.map(one => (one.id === template.id ? {...one, ...template} : one)),
          ),
        )
      } finally {
        dispatch(setIsBidTemplateSaving(false))
      }
    })

/** Tells whether the server has deleted it. */
export const deleteOrderBidTemplate =
  (template: BidTemplate): AppThunk<Promise<boolean>> =>
  dispatch => {
    const retry = {message: 'Не удалось удалить шаблон заявки', thunk: () => deleteOrderBidTemplate(template)}
    return dispatch(
      attempt({mark: Keys.DeleteCompleteLoad, logAs: 'Failed to delete template.', retry}, async () => {
        await savesOf(templateSubject(template.id)).add(() => deleteBidTemplate(template))
        dispatch(changeShownTemplates(shown => shown.filter(({id}) => id !== template.id)))
        void dispatch(getOrderBidTemplates(true))
      }),
    )
  }

export const setUsedOrderBidTemplate = (id: TemplateId) =>
  attempt({mark: Keys.SetUsedCompleteLoad, logAs: 'Failed to set used order bid template.'}, () =>
    savesOf('used template').add(() => setUsedBidTemplate(id)),
  )
