/*
 * Keeps the offer of packages in step with the chosen services, and remembers which tariff is
 * selected. A change of services is shown at once, sent to the server, and then replaced by the
 * answer. When loads overlap, only the latest may change the offer. A finished purchase throws the
 * offer away and loads it from the start.
 */
import {useIsMounted, useMount} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {UNKNOWN_ERROR_TEXT} from '@vandro/ke-common/constants/appConstants'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {useRef, useState} from 'react'
import {PaymentType, useOfferReload} from '~/entities/payment'
import {useAfterEarlierPurchase} from '../useAfterEarlierPurchase'
import type {
  PrepZubsRequest,
  SubscriptionServicesData,
  SubscriptionsData,
  SubscriptionTariff,
} from './packageRecords'
import {fetchProfileSubscriptions} from './packageRequests'

/** The packages on offer for the chosen services, and the one that is selected, until something else is chosen. */
export function usePackages(orderId?: string) {
  const dispatch = useAppDispatch()
  const leave = useGoBackIfCurrent()
  // The function itself is passed, so React calls it once and all loads of this screen share one
  // tracker.
  const [loads] = useState(createAttempts)
  const isOpen = useIsMounted()
  // Stays true after `startOver` too, so the free package is preselected only by the first answer
  // and a later load can't override the user's choice.
  const hasAnswer = useRef(false)
  const [answer, setAnswer] = useState<SubscriptionsData>()
  /** What the specialist has changed, shown before the server has answered. */
  const [changedServices, setChangedServices] = useState<SubscriptionServicesData>()
  const [selectedId, selectId] = useState<number>()

  async function loadScreenData(
    request: PrepZubsRequest,
    services?: SubscriptionServicesData,
    idToSelect?: number,
  ) {
    // The retry alert can outlive the screen, and a retry pressed then must do nothing.
    if (!isOpen()) return
    const load = loads.begin()
    setChangedServices(services)
    // Runs before the request, so a load without `idToSelect` clears the selection.
    selectId(idToSelect)
    try {
      const data = await fetchProfileSubscriptions(request)
      if (!data) throw new Error('The answer about packages is empty')
      if (!load.isCurrent()) return
      setAnswer(data)
      if (!hasAnswer.current) selectId(getOnlyFreeTariff(data)?.id)
      hasAnswer.current = true
    } catch (error) {
      logger.error(
        {msgData: {error, request}, tags: [DomainEnum.KE_PROFILE]},
        `${LogTags.Profile} Ошибка загрузки подписок`,
      )
      // A failure is logged even when outdated, but an alert for it would offer to bring back a
      // choice that has since been replaced.
      if (!load.isCurrent() || !isOpen()) return
      dispatch(
        showRetryAlert({
          error,
          title: '',
          // Any other error's message is written for developers, in English.
          message: (error instanceof ApiV2Error && error.message) || UNKNOWN_ERROR_TEXT,
          onPressRetry: () => void loadScreenData(request, services, idToSelect),
          onPressCancel: services ? undefined : leave,
        }),
      )
    } finally {
      // An older load that ends first must not hide the pending services of a newer one. After a
      // failure this brings back the services of the last answer.
      if (load.isCurrent()) setChangedServices(undefined)
    }
  }

  useMount(() => void loadScreenData({initial: true, orderId}))

  /** After a purchase. The old offer goes at once: if the new one can't be loaded, it would sell the same again. */
  function startOver() {
    setAnswer(undefined)
    void loadScreenData({initial: true})
  }
  useAfterEarlierPurchase(PaymentType.ZUBS, startOver)

  const data = answer && {...answer, services: changedServices ?? answer.services}

  // `change` replaces whole fields: to remove one tag, pass the full list of those that remain.
  // Does nothing before the first answer.
  function changeServices(change: Partial<SubscriptionServicesData>, idToSelect?: number) {
    if (!data) return
    const services = {...data.services, ...change}
    const request = {
      initial: false,
      type: data.type,
      selectedServicesIds: services.selected.map(({id}) => id),
      remoteToggleState: services.remoteToggle?.on,
      purchasedId: data.purchased?.tariff.id,
    }
    void loadScreenData(request, services, idToSelect)
  }
  // An empty change repeats the request with the same services and keeps the selected package.
  useOfferReload(() => changeServices({}, selectedId))

  return {
    data,
    arePricesLoading: !!changedServices,
    selectedSubscription: answer && getTariffs(answer).find(({id}) => id === selectedId),
    selectSubscription: (tariff?: SubscriptionTariff) => selectId(tariff?.id),
    changeServices,
    startOver,
  }
}

const getTariffs = ({tariffCategories = []}: SubscriptionsData) =>
  tariffCategories.flatMap(({tariffs}) => tariffs)

/**
 * Needs exactly one category with one tariff at a total of 0. Two free packages, or a single one
 * at 500, give undefined and leave the choice to the user.
 */
function getOnlyFreeTariff(data: SubscriptionsData) {
  const [tariff, ...others] = getTariffs(data)
  return data.tariffCategories?.length === 1 && others.length === 0 && tariff?.price.total === 0
    ? tariff
    : undefined
}
