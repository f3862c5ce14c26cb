import type {Page} from '@playwright/test'
import {SAMPLE_ACCOUNTS, type SampleAccount} from '~/stand/accounts'
import {createPortfolios} from '~/stand/domains/portfolio/createPortfolios'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'

export const text = (page: Page, words: string) => page.getByText(words, {exact: true}).last()

export const tile = (page: Page, screen: string, index: number) =>
  page.getByTestId(screen).getByTestId(new RegExp(`^PhotoPreview_${index}(_selected)?$`))

/** Marina's portfolio, as the stand keeps it. */
export const stored = (stand: Stand) => stand.use(createPortfolios).of(SAMPLE_ACCOUNTS.marina.id)

export const openLink = (app: App, link: string, as: SampleAccount = 'marina') =>
  app.open({as, with: {link: `kedesk-react-app://zelko.example/${link}`}})

export async function openGallery(app: App) {
  await openLink(app, 'portfolio?section=photos')
  await tile(app.page, 'PortfolioGallery', 0).click({trial: true})
}
