/*
 * Opens the game with either the onboarding or the menu, as the server's answer decides. The query
 * loads on mount and again on each focus; its answer picks the page, the header and the analytics
 * event. While a request runs an indicator takes the page's place, and without an answer a failure
 * with a reload appears.
 */
import {useFocusEffect} from '@react-navigation/native'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useBool} from '@vandro/hooks'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useCallback, useEffect, useLayoutEffect} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {TOKENS} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {useGame25PersonalStatsScreenQuery} from '../game.generated'
import {gameBar} from '../gameBar'
import {Game25RulesModal} from '../sheets/Game25RulesModal'
import {MenuPage, OnboardingPage} from './pages'

/** The stack's own header, which runs into the onboarding's title block. */
const ONBOARDING_HEADER = {
  header: undefined,
  headerStyle: {backgroundColor: TOKENS.colors.purple100},
  headerShadowVisible: false,
}

export function Game25MainMenu() {
  const [isHelpOpen, openHelp, closeHelp] = useBool(false)
  const {data, isFetching, refetch} = useGame25PersonalStatsScreenQuery(
    {prepId: useAtomValue(profileIdAtom)},
    // Or a fresh answer would be drawn for a moment, until the focus asks anew.
    {refetchOnMount: 'always'},
  )
  // The first focus joins the request of the mount.
  useFocusEffect(useCallback(() => void refetch({cancelRefetch: false}), [refetch]))

  const screen = data?.game25PersonalStatsScreen
  const isOnboarding = !!screen?.showOnBoarding
  const title = screen?.title ?? ''

  useEffect(() => {
    if (!screen) return
    CommonAnalytics.ScreenVisited({
      screen_name: screen.showOnBoarding ? 'Game25Onboarding' : 'Game25MainMenu',
    })
  }, [screen])

  const navigation = useRkeNavigation()
  useLayoutEffect(() => {
    // setOptions merges into the options already set. Until the answer comes isOnboarding is false
    // and gameBar is installed, so ONBOARDING_HEADER has to name header as undefined to take that
    // bar away.
    navigation.setOptions(isOnboarding ? ONBOARDING_HEADER : {header: gameBar(title, 'help', openHelp)})
  }, [navigation, isOnboarding, title, openHelp])

  const Page = isOnboarding ? OnboardingPage : MenuPage
  // A failed refetch keeps the earlier data, so LoadFailure shows only when there is no screen at
  // all.
  return (
    <>
      {isFetching && <CustomActivityIndicator />}
      {!isFetching && (screen ? <Page screen={screen} /> : <LoadFailure reload={() => void refetch()} />)}
      {isHelpOpen && !isOnboarding && <Game25RulesModal onClose={closeHelp} />}
    </>
  )
}
