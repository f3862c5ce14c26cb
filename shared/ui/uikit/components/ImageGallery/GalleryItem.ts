import type {ReactNode} from 'react'

/** What the default footer shows under a photo. */
export interface GalleryCaption {
  description?: string
  tags?: string[]
  authorName?: string
  authorAvatar?: string
  rightCornerBlock?: ReactNode
}

export interface GalleryItem extends GalleryCaption {
  image: {url: string; width?: number; height?: number}
}
