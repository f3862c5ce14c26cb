import type {Story, StoryCard} from '~/platform/stories/contract'
import {CARD_RADIUS} from '../sizes'

/** The measures and colours of one story's card. */
export function cardLookOf(story: Story, card: StoryCard) {
  const {border, opacity = 1} = story.opened ? card.opened : card
  const {gap = 0, width: borderWidth = 0} = border
  const {height} = card
  const width = height * (card.aspectRatio ?? story.aspectRatio)
  const radius = card.variant === 'circle' ? height : CARD_RADIUS
  // The border is only room around the cover: it is never drawn.
  const inset = 2 * (gap + borderWidth)
  return {
    opacity,
    box: {width, height, borderRadius: radius + gap},
    cover: {width: width - inset, height: height - inset, borderRadius: radius},
    maskColor: card.mask.color || 'transparent',
    // White is what a story has when its author chose nothing.
    titleColor: (story.titleColor === '#ffffff' && card.title.color) || story.titleColor,
  }
}

/** The first "%key%" of each key gives way to its value. Through a function, because a value may hold "$". */
export const fillPlaceholders = (title: string, placeholders: Record<string, string>) =>
  Object.entries(placeholders).reduce((text, [key, value]) => text.replace(`%${key}%`, () => value), title)
