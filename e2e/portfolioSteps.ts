/*
 * Shared steps for portfolio tests: they find a photo tile, reach the stand's stored data and open
 * the gallery.
 */
import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createPortfolios} from '~/stand/domains/portfolio/createPortfolios'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'

/**
 * Matches a tile whether selected or not. The anchors keep index 4 from matching 40.
 */
export const tile = (page: Page, screen: string, index: number) =>
  page.getByTestId(screen).getByTestId(new RegExp(`^PhotoPreview_${index}(_selected)?$`))

/** Marina's portfolio, as the stand keeps it. */
export const stored = (stand: Stand) => stand.use(createPortfolios).of(SAMPLE_ACCOUNTS.marina.id)

export async function openGallery(app: App) {
  await app.openAt('portfolio?section=photos')
  // A trial click waits until the first tile can be pressed, without opening it.
  await tile(app.page, 'PortfolioGallery', 0).click({trial: true})
}
