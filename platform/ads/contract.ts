import type {ComponentType} from 'react'

export interface Ads {
  initialize(): Promise<void>
  /** The size that a banner takes inside a list, for this width and no higher than this. */
  getInlineSize(width: number, maxHeight: number): Promise<AdSize>
}

export interface AdSize {
  width: number
  height: number
}

export interface AdRequest {
  age: string
  /** Whom the ad is for, under the names "puid1" to "puid9". */
  parameters: Record<string, string>
}

/** Loads one ad when it is first shown; another key gives another ad. */
export type AdBanner = ComponentType<AdBannerProps>

interface AdBannerProps {
  size: AdSize
  adUnitId: string
  adRequest: AdRequest
  onAdLoaded(): void
  onAdFailedToLoad(description: string): void
  onAdClicked(): void
  onAdClose(): void
  onAdImpression(): void
}
