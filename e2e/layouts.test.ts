/*
 * Checks that layouts survive larger letters and a change of the screen's size. One test measures
 * each text against the box around it on several galleries; the other opens the photo gallery on
 * an unfolded screen, shrinks the window and looks at the header, the tiles and the end of the
 * list.
 */
import type {Page} from '@playwright/test'
import {samplePhotos} from '~/stand/domains/portfolio/samplePortfolio'
import {drag} from './gestures'
import {openGallery, stored, tile} from './portfolioSteps'
import {expect, test} from './test'

const SMALL_PHONE = {width: 360, height: 640}

/** The texts that are higher than the button, the card or the row that they lie in. */
const textsOutOfTheirBox = (page: Page) =>
  page.evaluate(() => {
    // Climbs to the nearest ancestor that clips its content or has a background of its own. A text
    // that meets a scrolling ancestor first has no box, since it may rightly lie beyond the edge.
    function boxOf(text: Element) {
      for (let box = text.parentElement; box; box = box.parentElement) {
        const {backgroundColor, overflowY} = getComputedStyle(box)
        if (overflowY === 'auto') return
        if (overflowY !== 'visible' || backgroundColor !== 'rgba(0, 0, 0, 0)')
          return box.getBoundingClientRect()
      }
    }

    const texts = [...document.querySelectorAll('#root div[dir="auto"]')].filter(text => {
      const {top, bottom, height} = text.getBoundingClientRect()
      const box = boxOf(text)
      // A pixel of rounding is allowed: in a box that ends at 140, a text down to 141 passes and
      // one down to 142 is reported.
      return box && height > 0 && (top < box.top - 1 || bottom > box.bottom + 1)
    })
    return texts.map(text => text.textContent)
  })

test.describe('on a small phone with larger letters', () => {
  test.use({viewport: SMALL_PHONE, screen: SMALL_PHONE})

  test('the boxes of the kit grow with their texts', async ({app, page}) => {
    await app.open({with: {gallery: 'buttons'}})
    await app.phone(phone => phone.textSize(1.5))
    for (const gallery of ['buttons', 'labels', 'chips']) {
      await app.open({with: {gallery}})
      await expect(page.getByTestId('gallery')).toBeVisible()
      await expect.poll(() => textsOutOfTheirBox(page), gallery).toEqual([])
    }
  })
})

test.describe('on a foldable', () => {
  test.use({viewport: {width: 700, height: 800}})

  test('once it is folded, the header and the photos fit it, and the last row stands above the system bar', async ({
    app,
    page,
    stand,
  }) => {
    stored(stand).photos = samplePhotos(15)
    await openGallery(app)
    await app.phone(phone => phone.insets({top: 24, bottom: 48}))
    // The app is already open at 700px, so it has to adapt while running.
    await page.setViewportSize(SMALL_PHONE)
    await expect(page.getByTestId('header_select')).toBeInViewport({ratio: 1})
    await expect(tile(page, 'PortfolioGallery', 2)).toBeInViewport({ratio: 1})

    await drag(page, tile(page, 'PortfolioGallery', 4), {by: {y: -500}})
    await expect
      .poll(async () => {
        const box = await tile(page, 'PortfolioGallery', 14).boundingBox()
        // NaN is less than nothing, so the poll goes on while the last tile isn't rendered. Its
        // lower edge has to end above 640 - 48 = 592.
        return box ? box.y + box.height : Number.NaN
      })
      .toBeLessThan(SMALL_PHONE.height - 48)
  })
})
