/*
 * Shows the photo editor: the pictures, then services, description and albums, then Save.
 * `useEditedPhotos` holds the working copies, and `useEditorActions` gets them together with the
 * route's parameters to save, delete, retry or leave for a new album. The fields have no copies of
 * their own: they read the first photo and send changes back through `changeAll`. Only the album
 * menu's visibility is kept locally.
 */
import {useMount, usePersistCallback} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {openPortal, useRkeRoute} from '@vandro/rke-navigation'
import {IS_IOS, useFocusedRowInView} from '@vandro/utils-rn'
import {useMemo, useRef, useState} from 'react'
import {ScrollView, View} from 'react-native'
import {convertServicesToSuggestItems, type SuggestItem, servicesFetcher} from '~/entities/suggest'
import {Button, Input, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {GlobalStyles} from '~/shared/ui/uikit-rke'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {AlbumListPreview} from '../components/AlbumListPreview'
import {EditSectionTitle} from '../components/EditSectionTitle'
import {MAX_SERVICES_PER_PHOTO, type PhotoService, type PortfolioPhotoItem} from '../data/records'
import {getIsPorfolioAlbumsAvailable} from '../data/selectors'
import {DESCRIPTION_PARAMETER_HEADER} from '../data/texts'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {ServicesBlock} from '../tiles/ServicesBlock'
import {useRestartKey} from '../useRestartKey'
import {ChangeAlbumRelationsBottomMenu} from './ChangeAlbumRelationsBottomMenu'
import {galleryEditScreenStyles} from './galleryEditScreenStyles'
import type {PhotoEditParams} from './PhotoEditParams'
import {PhotoWithFullview} from './PhotoWithFullview'
import {albumsWithDrafts} from './photoDraft'
import {SUGGEST_MODAL_SCREEN, SuggestModalPortal} from './SuggestModalPortal'
import {type EditedPhotos, useEditedPhotos} from './useEditedPhotos'
import {editingAnalytics, useEditorActions} from './useEditorActions'
import {useEditorHeader} from './useEditorHeader'

/** Describes and uploads new photos, changes a stored one, or only shows one. Its opener stores the rest and closes it. */
export function PortfolioPhotoEditScreen() {
  const {params} = useRkeRoute<'portfolioPhotoEdit'>()
  // A new `onSubmit` means a new task, so the changed key mounts a new editor. Without it the
  // hooks would go on with the previous photos and edits.
  return <PhotoEditor key={useRestartKey(params.onSubmit)} {...params} />
}

function PhotoEditor(params: PhotoEditParams) {
  // With `editEnabled` false the form is left out. Save normally needs both editing and a change,
  // but 'review_loading' shows it regardless, so photos can be sent there without a description.
  const {editEnabled = true, isCreatingNewAlbumAllowed = false, from_page} = params
  const styles = useStyleSheet(galleryEditScreenStyles)
  const {spaces} = useTheme()
  const edited = useEditedPhotos(params.photos)
  const actions = useEditorActions(params, edited)
  const {photos, changeAll} = edited
  // The form stands for the whole set. With three new photos it shows the values of the first, and
  // typing a description calls `changeAll` rather than changing that photo alone.
  const [first] = photos
  const {scrollRef, contentRef, onRowFocusChange, onScrollViewLayout} = useFocusedRowInView()
  // Points at the wrapper around the input, which is what gets scrolled into view on focus.
  // `collapsable={false}` keeps that wrapper a real native view on Android.
  const descriptionRef = useRef<View>(null)

  // Built from the parameters, not from the working copies. If three photos were opened and one
  // was removed from the grid, a cancel is still reported with the count of 3, matching the
  // opening event.
  const opening = editingAnalytics(params.photos[0], params.photos.length)
  useMount(() => {
    PortfolioAnalytics.PortfolioFileEditingOpen(opening)
  })
  // Without `deleteEnabled` the header gets no delete handler. The returned handler must stay on
  // the `ScrollView`, as the header follows its scrolling.
  const onScroll = useEditorHeader({
    title: from_page === 'portfolio_editing' ? 'Редактировать фото' : 'Загрузить фото',
    onDeletePress: params.deleteEnabled ? actions.askToDelete : undefined,
    onCancel: () => PortfolioAnalytics.PortfolioFileEditingCancel(opening),
  })

  // The working list can be empty, and the fields below need a photo. The check stands after the
  // hooks because React needs them called in the same order on each render.
  if (!first) return null
  return (
    <BottomFrame testID="photo_editor" style={[styles.screen, !editEnabled && styles.fullscreenImage]}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={IS_IOS ? spaces[2] : 0}>
        <ScrollView
          ref={scrollRef}
          contentContainerStyle={editEnabled ? styles.content : styles.centredContent}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          onScroll={onScroll}
          onLayout={onScrollViewLayout}
        >
          <View ref={contentRef} collapsable={false}>
            <PhotoWithFullview
              photos={photos}
              loadingStates={edited.loadingStates}
              onRemovePhotoFromGrid={edited.removePhoto}
              onRetryUpload={actions.retryUpload}
            />
            {editEnabled && (
              <View style={actions.isSaving && GlobalStyles.locked}>
                <Services
                  services={first.pservices}
                  hasError={actions.hasServicesError}
                  onOpen={actions.clearServicesError}
                  onChange={pservices => changeAll({pservices})}
                />
                <View
                  ref={descriptionRef}
                  collapsable={false}
                  style={[styles.parameterContainer, styles.descriptionInput]}
                >
                  <Input
                    testID="photo_description"
                    multiline
                    numberOfLines={3}
                    label={DESCRIPTION_PARAMETER_HEADER}
                    placeholder={DESCRIPTION_PARAMETER_HEADER}
                    disabled={actions.isSaving}
                    value={first.title}
                    onChangeText={title => changeAll({title})}
                    onFocus={() => onRowFocusChange(descriptionRef.current)}
                    onBlur={() => onRowFocusChange(null)}
                  />
                </View>
                <Albums
                  edited={edited}
                  photo={first}
                  canCreate={isCreatingNewAlbumAllowed}
                  onCreate={actions.createAlbum}
                />
              </View>
            )}
          </View>
        </ScrollView>
        {((editEnabled && edited.hasChanges) || from_page === 'review_loading') && (
          <View style={styles.submitButton}>
            <Button
              testID="photo_save"
              variant="primaryDark"
              disabled={edited.isLoading}
              loading={actions.isSaving}
              onPress={actions.save}
            >
              Сохранить
            </Button>
          </View>
        )}
      </KeyboardAvoidingView>
    </BottomFrame>
  )
}

interface ServicesProps {
  services?: PhotoService[]
  hasError: boolean
  onOpen(): void
  /**
   * Takes the whole new list, not the difference.
   */
  onChange(services: PhotoService[]): void
}

/**
 * Shows the chosen services and opens the list to choose from. Removing one and confirming a
 * choice both end in `onChange`, so the parent's photo stays the single source for the block and
 * for the list's initial ticks.
 */
function Services({services, hasError, onOpen, onChange}: ServicesProps) {
  // The portal passes every change of its properties to the app's root: a typed letter must not be one.
  const chosenItems = useMemo(() => convertServicesToSuggestItems(services ?? []), [services])
  // Wrapped for the same reason as the items above: the parent passes a new `onChange` on each
  // render. A choice replaces the old services, and its codes must read as numbers: code '12' with
  // the name 'Уборка' becomes id 12 and 'уборка'.
  const takeChoice = usePersistCallback((items: SuggestItem[]) =>
    onChange(items.map(({code, name}) => ({id: Number(code), name: name.toLowerCase()}))),
  )

  function openChoice() {
    // Clears the error as soon as the user goes to choose, even if nothing is then chosen.
    onOpen()
    openPortal(SUGGEST_MODAL_SCREEN)
  }

  return (
    <>
      <ServicesBlock
        services={services ?? []}
        hasError={hasError}
        onAddServicesPress={openChoice}
        onRemoveService={removedId => onChange((services ?? []).filter(({id}) => id !== removedId))}
      />
      <SuggestModalPortal
        title="Услуги"
        multiChoiceLimit={MAX_SERVICES_PER_PHOTO}
        initialSelectedItems={chosenItems}
        loadData={servicesFetcher}
        handleResult={takeChoice}
      />
    </>
  )
}

interface AlbumsProps {
  edited: EditedPhotos
  photo: PortfolioPhotoItem
  canCreate: boolean
  onCreate(): void
}

function Albums({edited: {albums, photos, changeAll}, photo, canCreate, onCreate}: AlbumsProps) {
  const styles = useStyleSheet(galleryEditScreenStyles)
  const areAlbumsAvailable = useAppSelector(getIsPorfolioAlbumsAvailable)
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  // The menu derives its first ticks from the albums and the photo's id and never sees `albumIds`.
  // Choices that aren't saved yet must therefore reach it inside the albums.
  const menuAlbums = useMemo(() => albumsWithDrafts(albums, photos), [albums, photos])
  // With no albums and no right to create one there is nothing to offer. If creating is allowed,
  // the section stays, so that the first album can be made from here.
  if (!areAlbumsAvailable || (albums.length === 0 && !canCreate)) return null

  const {albumIds = []} = photo
  // Follows the order of `albums` and skips ids that aren't among them: with '4' and '9' chosen
  // but only '4' loaded, one album is shown.
  const ownAlbums = albums.filter(({id}) => albumIds.includes(id))

  function openMenu() {
    // For a photo that isn't uploaded yet this is its negative local id.
    PortfolioAnalytics.PortfolioFileEditingToAlbum({pfile_id: photo.id, portfolio_file_type: 'image'})
    setIsMenuOpen(true)
  }

  // Serves both the menu and the removal of a single album, so it takes the full list of ids that
  // remain. The menu calls it before `onCreate`, which comes from a timer, so that the ticks are
  // already in the photos when the user leaves to create an album.
  function setAlbums(ids: string[]) {
    changeAll({albumIds: ids})
    // The menu doesn't hide itself after submitting. When an album is removed from the preview,
    // the menu is already closed and this changes nothing.
    setIsMenuOpen(false)
  }

  return (
    <View style={styles.parameterContainer}>
      <EditSectionTitle title="Добавить в альбом" hasItems={ownAlbums.length > 0} onPress={openMenu} />
      <AlbumListPreview
        albums={ownAlbums}
        onPressRemoveAlbum={removedId => setAlbums(albumIds.filter(id => id !== removedId))}
      />
      <ChangeAlbumRelationsBottomMenu
        isVisible={isMenuOpen}
        albums={menuAlbums}
        photoId={photo.id}
        isCreatingAlbumAvailable={canCreate}
        onSubmit={setAlbums}
        onCreateNewAlbumPress={onCreate}
      />
    </View>
  )
}
