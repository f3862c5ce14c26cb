/*
 * Shows the portfolio's photos and joins loading, selecting and adding them. The store supplies
 * the photos, and the selection hook holds the marks and acts on them. From the photo count, the
 * loading flags and the last failure the screen picks its body: a load error, an empty state or
 * the grid. The header hook turns the same selection into title, icons and back gesture. Marks
 * must therefore change through the selection's own functions, which keep grid and header in step.
 */
import {usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {
  createShadowToggleOnScroll,
  NavigationOptionsRightContainer,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import {getPlatformGestureEnabled} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useCallback, useEffect, useLayoutEffect, useMemo, useState} from 'react'
import {View} from 'react-native'
import {askAnew} from '~/platform/http/underWay'
import {PullToRefresh} from '~/platform/pullToRefresh'
import {LoadFailure} from '~/shared/errors'
import {AddFab, CustomActivityIndicator, GlobalStyles, R} from '~/shared/ui/uikit-rke'
import {AddActionsBottomMenu} from '../components/AddActionsBottomMenu'
import {hasGalleryLoadFailedAtom, loadProfileGalleryPhotos} from '../data/photoThunks'
import {getIsPortfolioLoading, getPhotos} from '../data/selectors'
import {HeaderActionsPanel, HeaderIcon} from '../selection/HeaderActionsPanel'
import {useSelectModeHeader} from '../selection/useSelectModeHeader'
import {PhotoGrid} from '../tiles/PhotoGrid'
import {AddToAlbumBottomMenu} from './AddToAlbumBottomMenu'
import {EmptyStateView} from './EmptyStateView'
import {GalleryHead} from './GalleryHead'
import {openNewPhotos, openStoredPhoto} from './openEditor'
import {type GallerySelection, useGallerySelection} from './useGallerySelection'

/** Every photo of the portfolio, as the store holds them. */
export function PortfolioGalleryScreen() {
  const dispatch = useAppDispatch()
  const photos = useAppSelector(getPhotos)
  const isReloading = useAppSelector(getIsPortfolioLoading)
  const hasFailed = useAtomValue(hasGalleryLoadFailedAtom)
  // The load starts in an effect, after the first render. Without this flag, that render could
  // find neither photos nor loading and flash the empty state.
  const [isFirstLoadOver, setIsFirstLoadOver] = useState(false)
  const [isAddMenuVisible, setIsAddMenuVisible] = useState(false)
  const selection = useGallerySelection(photos)
  const isLoading = isReloading || !isFirstLoadOver
  // Stays false while a load runs, so a reload of an empty gallery shows the bare grid with the
  // indicator. With photos at hand a failed load leaves them on the screen, since the error view
  // needs this to be true.
  const isEmpty = photos.length === 0 && !isLoading
  const onScroll = useGalleryHeader(selection, isEmpty)
  // Taken out because `selection` is a new object on each render, while `end` keeps its identity.
  // The effect and the callback below can then depend on it without running or changing each time.
  const endSelecting = selection.end

  useEffect(() => {
    void dispatch(loadProfileGalleryPhotos()).then(() => setIsFirstLoadOver(true))
  }, [dispatch])

  // An empty gallery has no cancel button, and the select mode no back button.
  useEffect(() => {
    if (isEmpty) endSelecting()
  }, [isEmpty, endSelecting])

  // Serves both the pull on the grid and the retry of the error view. The marks are dropped before
  // the photos are asked for again.
  const reload = useCallback(() => {
    endSelecting()
    askAnew()
    void dispatch(loadProfileGalleryPhotos())
  }, [dispatch, endSelecting])

  // Kept between renders, so that marking a photo does not hand the grid a new refresh control.
  const refreshControl = useMemo(
    () => <PullToRefresh refreshing={isReloading} onRefresh={reload} />,
    [isReloading, reload],
  )

  const openAddMenu = () => setIsAddMenuVisible(true)

  // A long press goes to `flip` in either mode: outside the select mode it turns the mode on with
  // that photo as the first mark. The add button is away while selecting.
  return (
    <View testID="PortfolioGallery" style={GlobalStyles.flex1}>
      {isEmpty && hasFailed && <LoadFailure reload={reload} />}
      {isEmpty && !hasFailed && (
        <EmptyStateView
          centered
          image={R.images.galleryEmptyState}
          title="Фотографий пока нет"
          subtitle={'Но вы можете их добавить.\nЧасто клиенты выбирают специалистов именно по фото.'}
          action={{title: 'Добавить фото', onPress: openAddMenu}}
        />
      )}
      {!isEmpty && (
        <PhotoGrid
          testID="PortfolioGalleryGrid"
          photos={photos}
          isInSelectMode={selection.isOn}
          isSelected={selection.isSelected}
          lastPhotoOffset={16}
          ListHeaderComponent={GalleryHead}
          refreshControl={refreshControl}
          onScroll={onScroll}
          onPress={photo => (selection.isOn ? selection.flip(photo) : dispatch(openStoredPhoto(photo)))}
          onLongPress={selection.flip}
        />
      )}
      {isLoading && <CustomActivityIndicator />}
      {!selection.isOn && (
        <AddFab testID="PortfolioGalleryAdd" accessibilityLabel="Добавить фото" onPress={openAddMenu} />
      )}
      <AddActionsBottomMenu
        isVisible={isAddMenuVisible}
        onClose={() => setIsAddMenuVisible(false)}
        onNewPhotoChosen={files => dispatch(openNewPhotos(files))}
      />
      <AddToAlbumBottomMenu {...selection.albumMenu} />
    </View>
  )
}

/** Writes the header. What it gives is the grid's scroll handler, which turns the header's shadow on and off. */
function useGalleryHeader({isOn, count, end, ...selection}: GallerySelection, isEmpty: boolean) {
  const navigation = useRkeNavigation()
  const [shadowEnabled, setShadowEnabled] = useState(false)
  // The selection hook makes these three anew on each render. Listed as they come, they would have
  // the icons below rebuilt every time.
  const begin = usePersistCallback(selection.begin)
  const askToDelete = usePersistCallback(selection.askToDelete)
  const chooseAlbum = usePersistCallback(selection.chooseAlbum)
  // The icons care only whether anything is marked. Going from 3 marks to 4 leaves this true, and
  // the memo below holds.
  const hasPhotos = count > 0

  // An empty gallery gets no icons. While selecting, delete and add-to-album receive no handler
  // until a photo is marked, so neither can start with an empty list; cancel keeps its handler
  // even then.
  const rightComponent = useMemo(() => {
    if (isEmpty) return null
    if (!isOn) return <HeaderActionsPanel onMultiselectPress={begin} />
    return (
      <NavigationOptionsRightContainer>
        <HeaderIcon icon="delete" onPress={hasPhotos ? askToDelete : undefined} />
        <HeaderIcon icon="addToAlbum" onPress={hasPhotos ? chooseAlbum : undefined} />
        <HeaderIcon icon="cancel" onPress={end} />
      </NavigationOptionsRightContainer>
    )
  }, [isEmpty, isOn, hasPhotos, begin, askToDelete, chooseAlbum, end])

  useSelectModeHeader({isInSelectMode: isOn, selectedCount: count, rightComponent, shadowEnabled})
  // Passes false while selecting, so that a swipe back doesn't leave the screen with photos
  // marked.
  useLayoutEffect(() => {
    navigation.setOptions({gestureEnabled: getPlatformGestureEnabled(!isOn)})
  }, [navigation, isOn])

  // The handler is built from the current flag, so each render has to supply a new one.
  return usePersistCallback(createShadowToggleOnScroll(shadowEnabled, setShadowEnabled))
}
