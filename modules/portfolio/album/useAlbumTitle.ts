import {useIsMounted, usePersistCallback} from '@vandro/hooks'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useEffect, useState} from 'react'
import {confirmed, editAlbum} from '../data/albumThunks'
import {galleryReload} from '../data/photoThunks'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {createAlbumOf} from './albumChanges'
import {checkAlbumName, photoCountForAnalytics} from './albumRules'
import type {AlbumData} from './useAlbumData'

/** The album's name while it is typed. Saving it renames the album, or creates the new one. */
export function useAlbumTitle({albumId, album, albums, photos, isCreating}: AlbumData) {
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const isMounted = useIsMounted()
  const subject = album && `album-${album.id}`
  const sentName = useSentValue<string>(subject)
  const [name, setName] = useState(album?.name ?? '')
  const [isEditing, setIsEditing] = useState(isCreating)
  const [errorText, setErrorText] = useState<string>()

  // Every load of the gallery brings a new record, which must not take away what is being typed.
  const followAlbum = usePersistCallback((stored: string) => {
    if (!isEditing) setName(stored)
  })
  useEffect(() => {
    if (album) followAlbum(album.name)
  }, [album, followAlbum])

  async function create(name: string) {
    const created = await dispatch(
      createAlbumOf(
        name,
        photos.map(({id}) => id),
      ),
    )
    // `photosIds` stays among the parameters, and with it this screen's state.
    if (created && isMounted()) navigation.setParams({albumId: created.id})
    return !!created
  }

  async function rename(name: string) {
    if (!album || !(await dispatch(confirmed(editAlbum({albumId: album.id, params: {name}}))))) return false
    PortfolioAnalytics.PortfolioAlbumSavingSuccess({
      album_id: album.id,
      album_name: name,
      ...photoCountForAnalytics(album.pfileIds.length),
    })
    return true
  }

  const [send, isSaving] = useRetriedSave(
    async (typed: string) => {
      if (await (isCreating ? create(typed) : rename(typed))) setIsEditing(false)
      // As long as the name is on the screen, it can just be saved again.
      else if (!isMounted()) throw new Error('The name of the album has not been saved')
    },
    subject,
    {reload: () => dispatch(galleryReload())},
  )

  function save() {
    const check = checkAlbumName(name, albumId, albums)
    setErrorText(check.status === 'refused' ? check.text : undefined)
    if (check.status === 'refused') return
    // Another name that is still being saved has to be replaced in any case.
    if (check.status === 'new' || sentName !== undefined) send(name)
    else setIsEditing(false)
  }

  function changeName(text: string) {
    setName(text)
    setErrorText(undefined)
  }

  function startEditing() {
    if (sentName !== undefined) setName(sentName)
    setIsEditing(true)
  }

  return {name, errorText, isEditing, isSaving, changeName, save, startEditing}
}

export type AlbumTitleState = ReturnType<typeof useAlbumTitle>
