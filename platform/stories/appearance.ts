/** How the row of stories and the reader look. */
export interface StoriesAppearance {
  common: {
    hasLike: boolean
    hasLikeButton: boolean
    hasDislikeButton: boolean
    hasFavorite: boolean
    hasShare: boolean
  }
  storiesList: {
    card: StoryCard
    favoriteCard: StoryCard
    layout: {height: number; backgroundColor: string}
    sidePadding: number
    topPadding: number
    bottomPadding: number
    bottomMargin: number
    navigation: {showControls: boolean; controlsSize: number; backgroundColor: string; color: string}
  }
  storyReader: {closeButtonPosition: 'left' | 'right'; scrollStyle: 'flat' | 'cover' | 'cube'}
  favoriteReader: {title: {content: string; color: string; font: string}}
}

export interface StoryCard extends StoryCardLook {
  height: number
  gap: number
  variant: 'quad' | 'circle' | 'rectangle'
  /** Width to height. The story's own when left out. */
  aspectRatio?: number
  /** Of a story that has been seen. */
  opened: StoryCardLook
  title: StoryCardTitle
}

interface StoryCardLook {
  border: {radius?: number; color: string; width?: number; gap?: number}
  boxShadow: string | null
  opacity?: number
  mask: {color: string}
}

interface StoryCardTitle {
  content?: string
  color?: string
  /** A font in one text, as CSS writes it. */
  font: string
  fontFamily?: string
  fontSize?: number
  fontWeight?: number
  lineHeight?: number
  lineClamp?: number
  padding: number
  textAlign?: 'left' | 'center' | 'right'
  position?: 'cardInsideBottom' | 'cardOutsideTop' | 'cardOutsideBottom'
}
