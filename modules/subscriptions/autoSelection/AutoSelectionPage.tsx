/*
 * Loads the auto-selection screen and shows it in the form its data calls for. useScreenLoad runs
 * loadPage and is given setPage to store the result; until a page is stored, a spinner stands
 * alone. The render then tries the error page, the onboarding and the main page in that order, and
 * the header takes its title and colours from the same state. Accepting the onboarding changes
 * only the flag in that state, so the main page appears with the data already loaded.
 */
import {usePersistCallback} from '@vandro/hooks'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import type {AutoSelectionScreen} from '@vandro/network/schema.generated'
import {cardStyleOn, openUrl, useGoBackIfCurrent, useRkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useLayoutEffect, useState} from 'react'
import {hideMessengerBanner} from '~/entities/messenger'
import {PaymentType} from '~/entities/payment'
import {TOKENS} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {ErrorPage, HeaderInfoButton} from '../pageParts'
import {useScreenLoad} from '../useScreenLoad'
import {AutoSelectionMainPage} from './AutoSelectionMainPage'
import {AutoSelectionOnboardingBlock} from './AutoSelectionOnboardingBlock'
import {useAutoSelectionScreenQuery} from './autoSelection.generated'
import {reportPress} from './autoSelectionAnalytics'

const {colors} = TOKENS
const ONBOARDING_SHOWN_KEY = 'auto_selection_onboarding_shown'

interface Page {
  screenData?: AutoSelectionScreen | null
  showsOnboarding: boolean
}

async function loadPage(): Promise<Page> {
  const {me} = await useAutoSelectionScreenQuery.fetcher(undefined)()
  const screenData = me?.profile?.autoSpecialistSelectionScreen
  // A running period or an error title rules the onboarding out, and the && below then skips the
  // read of the store. For an answer with just priceInfo this is true, and a stored true still
  // gives showsOnboarding false.
  const isOffer = !!screenData && !screenData.active && !screenData.errorTitle
  // An unreadable store skips the onboarding.
  return {
    screenData,
    showsOnboarding: isOffer && (await StorageService.get(ONBOARDING_SHOWN_KEY).catch(() => true)) !== true,
  }
}

/** The paid period in which the marketplace recommends the specialist to clients. */
export function AutoSelectionPage() {
  const [page, setPage] = useState<Page>()
  const {reload, isLoading} = useScreenLoad(PaymentType.AUTO_SELECTION_SUBSCRIPTION, loadPage, setPage)
  const leave = useGoBackIfCurrent()
  const {screenData, showsOnboarding} = page ?? {}

  const openHelp = usePersistCallback(() => {
    if (!screenData?.infoLink) return
    reportPress('Подробнее')
    void openUrl(screenData.infoLink, screenData.infoLinkTitle ?? '', false, undefined, undefined, true)
  })

  const navigation = useRkeNavigation()
  // A layout effect runs before the paint, so the header changes together with the body when the
  // page arrives or the onboarding is accepted.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: showsOnboarding ? '' : (screenData?.navigationTitle ?? ''),
      headerStyle: {backgroundColor: showsOnboarding ? colors.g250 : colors.g280},
      headerShadowVisible: false,
      headerRight: () =>
        !showsOnboarding &&
        !!screenData?.infoLink && <HeaderInfoButton color={colors.g400} onPress={openHelp} />,
      cardStyle: cardStyleOn(showsOnboarding ? colors.g100 : colors.g200),
    })
  }, [navigation, screenData, showsOnboarding, openHelp])

  function accept() {
    // The write is not awaited and its failure is swallowed: the specialist goes on either way,
    // and at worst meets the onboarding again.
    StorageService.set(ONBOARDING_SHOWN_KEY, true).catch(noop)
    setPage({screenData, showsOnboarding: false})
  }

  function decline() {
    hideMessengerBanner('CHATS_BANNER_TYPE_AUTO_SELECTION')
    leave()
  }

  if (!page) return <CustomActivityIndicator modal />
  // Has to come before the two returns below, which need screenData to be present. Without a
  // screen both texts are undefined.
  if (!screenData || screenData.errorTitle)
    return (
      <ErrorPage
        title={screenData?.errorTitle}
        description={screenData?.errorDescription}
        analyticsScreenName="Рекомендации недоступны"
      />
    )
  if (showsOnboarding)
    return <AutoSelectionOnboardingBlock screenData={screenData} onAccept={accept} onDecline={decline} />
  return (
    <AutoSelectionMainPage
      screenData={screenData}
      isReloading={isLoading}
      reload={reload}
      openHelp={openHelp}
    />
  )
}
