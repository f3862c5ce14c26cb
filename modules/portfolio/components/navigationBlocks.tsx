// No screen reaches this: the profile shows albums and photos by `Portfolio`.
import {NBSP} from '@vandro/utils'
import type {PropsWithChildren} from 'react'
import {Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {CONSTRAINTS, DEFAULT_BORDER_RADIUS, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {PfileAlbum, PortfolioPhotoItem} from '../data/records'
import {getImagePreviewSource} from '../tiles/grid'
import {AlbumListPreview} from './AlbumListPreview'
import {RoundAddButton} from './RoundAddButton'

/**
 * Used for the gaps between photos and for the strip's width, which must change together.
 */
const GAP = 4
/** Three of them and their gaps fit into the card, also when that stands up to 6 points off the window's sides. */
const PHOTO_SIZE = (CONSTRAINTS.WINDOW_WIDTH - 56) / 3
/**
 * Two rows of three. The card's header still counts all the photos.
 */
const PHOTOS_IN_STRIP = 6
/**
 * The non-breaking spaces keep each short word on one line with the word after it.
 */
const NO_ALBUMS_TEXT = `Группируйте фото по${NBSP}темам или проектам. Так клиенты быстрее найдут${NBSP}то, что им${NBSP}нужно.`

interface BlockProps {
  /**
   * Without it the header has no plus button.
   */
  onAddPress?(): void
  onNavigatePress(): void
  style?: StyleProp<ViewStyle>
  testID?: string
}

interface StripProps {
  photos: PortfolioPhotoItem[]
  onSelectPhoto(photo: PortfolioPhotoItem): void
  style?: StyleProp<ViewStyle>
}

/**
 * Without albums the hint takes the list's place, and both the count and the button for seeing all
 * are gone. The rows get no removal handler, so they show no cross.
 */
export function AlbumNavigationBlock({albums, ...props}: BlockProps & {albums: PfileAlbum[]}) {
  const hasAlbums = albums.length > 0
  return (
    <NavigationBlockContainer {...props} title="Альбомы" count={albums.length} hasLookButton={hasAlbums}>
      <View style={styles.body}>
        {hasAlbums ? <AlbumListPreview albums={albums} /> : <Text>{NO_ALBUMS_TEXT}</Text>}
      </View>
    </NavigationBlockContainer>
  )
}

/**
 * The caller's `style` travels in `props` to the card, not to the strip. Unlike the albums' card,
 * this one keeps its "Смотреть все" button even with no photos.
 */
export function PhotoNavigationBlock({photos, onSelectPhoto, ...props}: BlockProps & StripProps) {
  return (
    <NavigationBlockContainer {...props} title="Все фото" count={photos.length} hasLookButton>
      <PhotosListPreview photos={photos} onSelectPhoto={onSelectPhoto} style={styles.body} />
    </NavigationBlockContainer>
  )
}

/**
 * The shell shared by both cards: header, then the given content, then the button that leads to
 * the whole list.
 */
function NavigationBlockContainer({
  title,
  count,
  hasLookButton,
  onAddPress,
  onNavigatePress,
  style,
  testID,
  children,
}: PropsWithChildren<BlockProps & {title: string; count: number; hasLookButton: boolean}>) {
  // The count is compared with 0 instead of being used as the condition itself, because a bare 0
  // would be rendered as text outside a text element.
  return (
    <View testID={testID} style={[styles.card, style]}>
      <View style={styles.header}>
        <Text bold header24>
          {title}
        </Text>
        {count > 0 && <Text header18>{count}</Text>}
        {onAddPress && <RoundAddButton size={40} style={styles.add} onPress={onAddPress} />}
      </View>
      {children}
      {hasLookButton && (
        <TouchableOpacity style={styles.look} onPress={onNavigatePress}>
          <Text bold>Смотреть все</Text>
        </TouchableOpacity>
      )}
    </View>
  )
}

/**
 * Takes the first photos in the order given and asks for previews at the size of a tile.
 */
function PhotosListPreview({photos, onSelectPhoto, style}: StripProps) {
  return (
    <View style={[styles.strip, style]}>
      {photos.slice(0, PHOTOS_IN_STRIP).map(photo => (
        <Pressable key={photo.id} testID="strip_photo" onPress={() => onSelectPhoto(photo)}>
          <Image
            source={getImagePreviewSource(photo.host, photo.original, PHOTO_SIZE)}
            style={styles.photo}
          />
        </Pressable>
      ))}
    </View>
  )
}

/**
 * In a window 360 wide a photo is 304 / 3, about 101.3, and the strip is 316. With the card's
 * padding of 32 that makes 348, which leaves the 6 points on either side.
 */
const styles = StyleSheet.create({
  card: {padding: 16, borderRadius: 24, backgroundColor: COLORS.g100},
  header: {flexDirection: 'row', alignItems: 'center', gap: 8},
  add: {marginLeft: 'auto'},
  body: {marginTop: 16},
  look: {alignSelf: 'flex-start', marginTop: 16},
  // One gap more than needed, or the rounding of the widths may push the third photo into the next row.
  strip: {flexDirection: 'row', flexWrap: 'wrap', gap: GAP, width: 3 * (PHOTO_SIZE + GAP)},
  photo: {
    width: PHOTO_SIZE,
    height: PHOTO_SIZE,
    borderRadius: DEFAULT_BORDER_RADIUS,
    backgroundColor: COLORS.g200,
  },
})
