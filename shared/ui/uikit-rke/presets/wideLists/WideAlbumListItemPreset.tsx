/*
 * Lays albums out as a sideways list of cards, each with its title and optional description over a
 * slightly darkened preview. The last card can carry an overlay that stands for the whole list.
 * Presses go to one callback, which gets the card's position and whether it had that overlay, so
 * the owner decides where each leads.
 */
import {StyleSheet, Text, View} from 'react-native'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {Typography} from '../../styles/Typography'
import {Tokens} from '../../tokens/Tokens'
import {ALBUM_PREVIEW_LOCATOR, ALBUM_PREVIEW_TITLE_LOCATOR} from '../frame/locators'
import {PictureCard} from './PictureCard'
import {WideList} from './WideList'

/**
 * Serves both as the card's width on screen and as the width given to the photo, so the two stay
 * equal.
 */
const WIDTH = 165

interface Props {
  albums: readonly {title: string; description?: string | null; previewUrl: string}[]
  enableOverlayOnLastAlbum?: boolean
  onAlbumPress?: (position: number, hasOverlay: boolean) => void
}

export function WideAlbumListItemPreset({albums, enableOverlayOnLastAlbum = false, onAlbumPress}: Props) {
  return (
    <WideList>
      {albums.map(({title, description, previewUrl}, position) => {
        // With two albums only position 1 gets the overlay; a single album gets it as well, at
        // position 0.
        const hasOverlay = enableOverlayOnLastAlbum && position === albums.length - 1
        // The position keeps two albums of the same title apart.
        const key = `${title}${position}`
        return (
          <PictureCard
            key={key}
            uri={previewUrl}
            width={WIDTH}
            style={styles.album}
            testID={ALBUM_PREVIEW_LOCATOR}
            overlay={hasOverlay ? 'Все альбомы' : undefined}
            onPress={() => onAlbumPress?.(position, hasOverlay)}
          >
            <View style={[StyleSheet.absoluteFill, styles.darkening]} />
            <View style={styles.texts}>
              <Text
                style={styles.title}
                numberOfLines={2}
                // The card doesn't grow with it.
                maxFontSizeMultiplier={1}
                testID={ALBUM_PREVIEW_TITLE_LOCATOR}
              >
                {title}
              </Text>
              {description ? (
                <Text style={styles.description} numberOfLines={2}>
                  {description}
                </Text>
              ) : null}
            </View>
          </PictureCard>
        )
      })}
    </WideList>
  )
}

/**
 * `flex-end` drops the texts to the bottom of the card, while the darkening is absolutely placed
 * and takes no room from them.
 */
const styles = StyleSheet.create({
  album: {width: WIDTH, height: 210, justifyContent: 'flex-end'},
  darkening: {backgroundColor: Tokens.color.g500, opacity: 0.1},
  texts: {paddingHorizontal: 8, paddingBottom: 16},
  title: {...Typography.title.m.bold, color: TOKENS.colors.g100, marginBottom: 4},
  description: {...Typography.caption.m.regular, color: TOKENS.colors.g100},
})
