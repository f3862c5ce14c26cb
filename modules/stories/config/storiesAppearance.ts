/*
 * Turns the row's sizes and colours into the appearance that the stories list and reader are
 * given. One card description serves both the ordinary cards and, with parts of its title
 * replaced, the favourites card.
 */
import {os} from '~/platform/os'
import type {StoriesAppearance, StoryCard} from '~/platform/stories/contract'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {CARD_GAP, CONTAINER_SIZE, PADDING_TOP, SIDE_PADDING, STORIES_HEIGHT} from '../sizes'

export function createStoriesAppearance(): StoriesAppearance {
  const fontFamily = os.select({ios: 'InternalPrimaryFont', android: 'InternalSecondaryFont'})
  const mask = {color: 'rgba(0, 0, 0, 0.2)'}
  // The font string repeats the fields under it, bold 12px/14px against 700, 12 and 14, so the two
  // have to change together.
  const card: StoryCard = {
    height: CONTAINER_SIZE,
    gap: CARD_GAP,
    variant: 'quad',
    border: {radius: 0, color: '', width: 0, gap: 0},
    boxShadow: null,
    opacity: 1,
    mask,
    opened: {border: {color: ''}, boxShadow: null, mask},
    title: {
      font: `bold italic 12px/14px "${fontFamily}"`,
      fontFamily,
      fontSize: 12,
      fontWeight: 700,
      lineHeight: 14,
      lineClamp: 3,
      padding: 10,
      textAlign: 'left',
      position: 'cardInsideBottom',
    },
  }

  // The top padding of 14, the card of 90 and the bottom padding of 16 make up the layout's height
  // of 120; a change to one needs a change to another.
  return {
    common: {hasLike: true, hasLikeButton: true, hasDislikeButton: true, hasFavorite: false, hasShare: false},
    storiesList: {
      card,
      favoriteCard: {
        ...card,
        title: {...card.title, content: '', color: COLORS.g100, font: 'normal', padding: 0},
      },
      layout: {height: STORIES_HEIGHT, backgroundColor: 'transparent'},
      sidePadding: SIDE_PADDING,
      topPadding: PADDING_TOP,
      bottomPadding: 16,
      bottomMargin: 0,
      navigation: {showControls: false, controlsSize: 48, backgroundColor: COLORS.g100, color: COLORS.g500},
    },
    storyReader: {closeButtonPosition: 'right', scrollStyle: 'flat'},
    favoriteReader: {
      title: {content: 'Избранное', color: COLORS.g100, font: `bold italic 16px/18px "${fontFamily}"`},
    },
  }
}
