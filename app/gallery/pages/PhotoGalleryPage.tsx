/*
 * Shows a photo viewer over the whole screen with a few sample photos. The viewer is mounted
 * through a Portal only while a flag is true, so closing unmounts it and the next opening starts
 * afresh. A back press and the end of a downward swipe lead to the same close.
 */
import {Portal} from '@gorhom/portal'
import {CDN_ORIGIN} from '@vandro/utils/cdn'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import type {GalleryItem} from '~/shared/ui/uikit/components/ImageGallery/GalleryItem'
import {ImageGallery} from '~/shared/ui/uikit/components/ImageGallery/ImageGallery'
import {Specimen} from '../Specimen'

/**
 * For 'walls-2' the url is CDN_ORIGIN followed by /photos/walls-2-w620.jpg.
 */
const photo = (name: string) => ({url: `${CDN_ORIGIN}/photos/${name}-w620.jpg`})

/**
 * Each item has an image, and the other fields come and go: a full card, a short description with
 * a tag, a bare picture, and an author alone.
 */
const PHOTOS: GalleryItem[] = [
  {
    image: photo('plumbing-1'),
    description:
      'Заменил смеситель и сифон на кухне, проложил новую подводку к посудомоечной машине. Старые трубы пришлось срезать до стояка. Работа заняла четыре часа, мусор вынес сам. Гарантия — один год.',
    tags: ['сантехника', 'кухня'],
    authorName: 'Сергей Волков',
    rightCornerBlock: '4 500 ₽',
  },
  {image: photo('walls-2'), description: 'Стены под покраску', tags: ['штукатурка']},
  {image: photo('missing-1')},
  {image: photo('garden-3'), authorName: 'Марина Соколова'},
]

export default function PhotoGalleryPage() {
  // Starts as true, so the viewer is up as soon as the page mounts.
  const [isOpen, setIsOpen] = useState(true)
  const close = () => setIsOpen(false)
  return (
    <Specimen title="ImageGallery">
      <Button onPress={() => setIsOpen(true)}>Открыть фото</Button>
      {isOpen && (
        <Portal>
          <ImageGallery
            style={StyleSheet.absoluteFill}
            data={PHOTOS}
            headerContent={
              <Button variant="primaryDark" style={styles.menuItem}>
                Удалить фото
              </Button>
            }
            onBackPress={close}
            onSwipeDownEnd={close}
          />
        </Portal>
      )}
    </Specimen>
  )
}

const styles = StyleSheet.create({menuItem: {marginHorizontal: 24}})
