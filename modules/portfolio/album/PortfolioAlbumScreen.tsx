/*
 * Shows an album's title, photos, services and actions, for an existing album as well as for one
 * that is being created. `useAlbumData` reads the album from the store, and its result feeds the
 * title state, the actions, the header and the analytics. The selection lives in the actions and
 * is shared by the photo list and the header. The menu's open flag lives in the screen component,
 * because the header opens the menu and the menu asks to be closed. A spinner replaces the content
 * during a load, while the hooks above it keep their state.
 */
import {useConditionalEffectOnce, useMount, usePersistCallback} from '@vandro/hooks'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {useRkeRoute} from '@vandro/rke-navigation'
import {useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {LoadFailure} from '~/shared/errors'
import {Chip, NavigationBarPlaceholder} from '~/shared/ui/uikit'
import {Icon16Plus, Icon16Share} from '~/shared/ui/uikit/icons'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {loadProfileGalleryPhotos} from '../data/photoThunks'
import {getAlbumPfileLinkLoadingState, getIsPortfolioLoading} from '../data/selectors'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import type {AlbumParams} from '../routeParams'
import {HeaderActionsPanel, MultiplePhotosHeaderActionsPanel} from '../selection/HeaderActionsPanel'
import {PhotosList} from '../selection/PhotosList'
import {DISPLAY_BOTTOM_OFFSET_WITH_FOOTER, SlidingFooter} from '../selection/SlidingFooter'
import {useSelectModeHeader} from '../selection/useSelectModeHeader'
import {useRestartKey} from '../useRestartKey'
import {AlbumMenu} from './AlbumMenu'
import {AlbumTitle} from './AlbumTitle'
import {getAlbumDataForAnalytics, photoCountForAnalytics} from './albumRules'
import {SpecialtiesLine} from './SpecialtiesLine'
import {type AlbumActions, useAlbumActions} from './useAlbumActions'
import {type AlbumData, useAlbumData} from './useAlbumData'
import {useAlbumTitle} from './useAlbumTitle'

/** One album, or a new one that waits for its name. It draws what the store holds after each change's reload. */
export function PortfolioAlbumScreen() {
  const {params} = useRkeRoute<'portfolioAlbum'>()
  // The key decides when the inner component starts over with fresh state. `photosIds` goes first:
  // when a new album is saved and gets its `albumId` beside the same `photosIds`, the value behind
  // the key stays the same.
  return <PortfolioAlbum key={useRestartKey(params.photosIds ?? params.albumId)} {...params} />
}

function PortfolioAlbum(params: AlbumParams) {
  const dispatch = useAppDispatch()
  const data = useAlbumData(params)
  const {photos, specialties, isCreating, isMissing} = data
  const title = useAlbumTitle(data)
  const actions = useAlbumActions(data)
  const {share} = actions
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  // Either state alone is enough for the spinner, which takes the title, the list and the menu off
  // the screen until both are done.
  const isLoading = useAppSelector(
    state => getIsPortfolioLoading(state) || getAlbumPfileLinkLoadingState(state) === LoadingState.LOADING,
  )
  // Both hooks stand above the early return, as React needs the same hooks in the same order on
  // every render.
  useAlbumHeader(data, actions, () => setIsMenuOpen(true))
  useVisitAnalytics(data)

  // The failure waits for loading to end, so that a reload started from it shows the spinner
  // instead of the old failure.
  if (data.hasFailed && !isLoading)
    return <LoadFailure reload={() => void dispatch(loadProfileGalleryPhotos())} />
  // A missing album keeps the spinner even when nothing is loading: `useAlbumData` is then still
  // checking for it or leaving for the profile, and there is no name or photo to draw.
  return (
    <View testID="album_screen" style={styles.screen}>
      {isLoading || isMissing ? (
        <CustomActivityIndicator />
      ) : (
        <>
          <View style={styles.head}>
            <AlbumTitle {...title} />
            {!isCreating && (
              <View style={styles.buttons}>
                <Chip accessibilityRole="button" iconLeft={<Icon16Plus />} onPress={actions.addPhotos}>
                  Добавить еще фото
                </Chip>
                {share && (
                  <Chip accessibilityRole="button" iconLeft={<Icon16Share />} onPress={() => void share()}>
                    Поделиться
                  </Chip>
                )}
              </View>
            )}
            <SpecialtiesLine specialties={specialties} />
          </View>
          <PhotosList
            photos={photos}
            selectedPhotosIds={actions.selectedIds}
            setSelectedPhotosIds={actions.setSelectedIds}
            isInSelectMode={actions.isInSelectMode}
            onPhotoLongPress={isCreating ? undefined : actions.startSelecting}
            lastPhotoOffset={DISPLAY_BOTTOM_OFFSET_WITH_FOOTER}
          />
          <SlidingFooter
            isVisible={title.isEditing}
            label="Сохранить"
            isLoading={title.isSaving}
            onPress={title.save}
          />
          <NavigationBarPlaceholder />
          <AlbumMenu isVisible={isMenuOpen} actions={actions} onClose={() => setIsMenuOpen(false)} />
        </>
      )}
    </View>
  )
}

/**
 * Gives the header its right side: delete and cancel during a selection, otherwise sorting, the
 * menu and the start of a selection. A new album gets no buttons, as there is no stored album yet
 * to act on.
 */
function useAlbumHeader({album, isCreating}: AlbumData, actions: AlbumActions, openMenu: () => void) {
  const {isInSelectMode, selectedIds, startSelecting, sort: onSortPress} = actions
  const sortType = album?.sortType
  const hasSelection = selectedIds.length > 0
  // These callbacks are created anew on each render. The wrappers keep them from rebuilding the
  // memoised panel every time.
  const onDeletePress = usePersistCallback(actions.removeSelected)
  const onCancelPress = usePersistCallback(actions.stopSelecting)
  const onMorePress = usePersistCallback(openMenu)

  const rightComponent = useMemo(() => {
    // With nothing selected the panel gets no delete handler, so an empty selection cannot be
    // removed.
    if (isInSelectMode)
      return (
        <MultiplePhotosHeaderActionsPanel
          onDeletePress={hasSelection ? onDeletePress : undefined}
          onCancelPress={onCancelPress}
        />
      )
    return (
      !isCreating && (
        <HeaderActionsPanel {...{sortType, onSortPress, onMorePress}} onMultiselectPress={startSelecting} />
      )
    )
  }, [
    isInSelectMode,
    hasSelection,
    isCreating,
    sortType,
    onDeletePress,
    onCancelPress,
    onSortPress,
    onMorePress,
    startSelecting,
  ])

  useSelectModeHeader({isInSelectMode, selectedCount: selectedIds.length, rightComponent})
}

function useVisitAnalytics({album, photos, from_page}: AlbumData) {
  const visit = {...getAlbumDataForAnalytics(album), from_page}
  // Waits for the first photos, because the gallery may still be loading at the first render and
  // the count would be 0. An album that never gets a photo sends no opening event.
  useConditionalEffectOnce(
    () => PortfolioAnalytics.PortfolioAlbumEditingOpen({...visit, ...photoCountForAnalytics(photos.length)}),
    photos.length > 0,
  )
  // Sent at every way out, also after a save, with the album as it was when the screen opened.
  useMount(() => () => PortfolioAnalytics.PortfolioAlbumEditingCancel(visit))
}

/**
 * `head` has no side margins. Its children bring their own, so the title's pressed background can
 * reach further out than its text.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, overflow: 'hidden'},
  head: {gap: 12, paddingTop: 8, paddingBottom: 12},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: 24},
})
