/*
 * Draws the specialist's specialties from shared atoms and starts their loading each time the
 * screen gains focus. A spinner stands in until the first request has been made and while one is
 * running. Then come the notices, followed by the list with its add button, a load failure or an
 * empty state. The search text lives in the header hook and is handed to the suggestions, which
 * lie over all of this while the search is active.
 */
import {useFocusEffect} from '@react-navigation/native'
import {MODAL_ACTIONS} from '@vandro/ke-common/store/handleButtonAction'
import {openUrl, useRkeRoute} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useCallback, useState} from 'react'
import {Image, StyleSheet} from 'react-native'
import {editorState, specialityEditorAtoms, specialityEditorRkeAtoms} from '~/entities/specialties'
import {LoadFailure} from '~/shared/errors'
import {Button, EmptyState} from '~/shared/ui/uikit'
import {AddFab, CustomActivityIndicator, R} from '~/shared/ui/uikit-rke'
import {expireTree, hasViewLoadFailedAtom, loadSpecialties} from '../editor/loading'
import {logViewFailure} from '../logging'
import {ServiceCheckboxHelpModal} from '../ServiceCheckboxHelpModal'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {UnderSearchBar} from '../search/UnderSearchBar'
import {NotificationItem} from './NotificationItem'
import {SectionItemList} from './SectionItemList'
import {SuggestsList} from './SuggestsList'
import {useViewHeader} from './useViewHeader'

/** "Услуги и цены": the specialist's own specialties, and the search through all others. */
export function SpecialtiesViewScreen() {
  const {redirectTo} = useRkeRoute<'specialtiesViewScreen'>().params ?? {}
  const specialties = useAtomValue(specialityEditorRkeAtoms.specialtiesView)
  const isLoading = useAtomValue(specialityEditorRkeAtoms.isLoadingSpecialtiesViewList)
  const hasFailed = useAtomValue(hasViewLoadFailedAtom)
  const notifications = useAtomValue(specialityEditorAtoms.notifications)
  // The focus effect runs only after the first drawing, when nothing is loading and there may be
  // no data yet. Without this flag that drawing could flash the empty state.
  const [hasAsked, setHasAsked] = useState(false)
  // The button of any notice sets this by comparing its action id, so pressing one with another
  // action, or with none, sets it to false.
  const [isHelpVisible, setIsHelpVisible] = useState(false)
  const hasSpecialties = specialties.length > 0
  const {headerShown, isSearchActive, searchQuery, startSearch, clearSearch} = useViewHeader(hasSpecialties)

  // The callback has to keep its identity, because useFocusEffect runs again when it changes on a
  // focused screen. clearSearch is memoized for the same reason; a new function on each render
  // would reload again and again.
  useFocusEffect(
    useCallback(() => {
      // Coming back from a specialty opened through the search starts with an empty field.
      clearSearch()
      void loadSpecialties()
      setHasAsked(true)
    }, [clearSearch]),
  )

  function add() {
    SpecialtiesEditorAnalytics.ViewModeAddTop()
    // Read at the press and not during rendering, so the choice rests on the info as it is at that
    // moment.
    const {disableNativeEditor, navigateToAddUrl, title} = editorState.read().info
    // There are three outcomes: with the native editor enabled the search starts, with it disabled
    // the given address is opened, and with it disabled and no address the press is only logged.
    if (!disableNativeEditor) return startSearch()
    if (!navigateToAddUrl) return logViewFailure('Missing navigateToAddUrl.')
    expireTree()
    void openUrl(navigateToAddUrl, title)
  }

  // A failure is shown only when there is nothing else to draw. With 3 specialties in the atom and
  // hasFailed set, the list stays and the failure isn't mentioned.
  return (
    <>
      {isLoading || !hasAsked ? (
        <CustomActivityIndicator />
      ) : (
        <UnderSearchBar headerShown={headerShown}>
          {notifications.map(notice => (
            <NotificationItem
              key={notice.text}
              notification={notice}
              onPressAction={() =>
                setIsHelpVisible(notice.button?.action?.id === MODAL_ACTIONS.OPEN_SERVICE_CHECKBOX_HELP)
              }
            />
          ))}
          {hasSpecialties && (
            <>
              <SectionItemList specialties={specialties} redirectTo={redirectTo} />
              <AddFab accessibilityLabel="Добавить услугу" onPress={add} />
            </>
          )}
          {!hasSpecialties && hasFailed && <LoadFailure reload={() => void loadSpecialties()} />}
          {!hasSpecialties && !hasFailed && <NoSpecialties onSearch={add} />}
          <SuggestsList isActive={isSearchActive} searchQuery={searchQuery} redirectTo={redirectTo} />
        </UnderSearchBar>
      )}
      <ServiceCheckboxHelpModal
        title="Что нужно проверить"
        subtitle={`Убедитесь, что выбраны только услуги, которые вы${NBSP}оказываете`}
        isVisible={isHelpVisible}
        onClose={() => setIsHelpVisible(false)}
      />
    </>
  )
}

/**
 * Its button runs the same add function as the floating one, so it too opens the address instead
 * of the search when the native editor is disabled.
 */
const NoSpecialties = ({onSearch}: {onSearch(): void}) => (
  <EmptyState
    style={styles.fill}
    image={<Image source={R.images.specialtiesEditorViewModeEmptyState} />}
    title={`Вы${NBSP}ещё не${NBSP}выбрали свои специальности`}
    subtitle={`Выберите специальности и${NBSP}укажите стоимость ваших услуг`}
    buttons={
      <Button variant="primaryDark" size="s" onPress={onSearch}>
        Искать специальности
      </Button>
    }
  />
)

const styles = StyleSheet.create({fill: {flex: 1}})
