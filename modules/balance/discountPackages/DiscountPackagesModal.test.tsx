/*
 * Checks that the packages sheet recovers from a failed load: the first request fails, the reload
 * button is tapped, and the title from the second answer must appear.
 */
import {screen} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {fakeGateway, noNetwork, renderOffer, tap} from '~/entities/payment/testing/renderOffer'
import {DiscountPackagesModal} from './DiscountPackagesModal'

test('packages that could not be loaded are asked for again in the same sheet', async () => {
  jest.useFakeTimers()
  const onBoarding = {title: 'Пакеты откликов', advantages: []}
  // The first slide is enough, since the sheet opens on it after loading.
  const answer = {me: {profile: {discountPackages: {onBoarding}}}}
  fakeGateway({DiscountPackagesScreens: jest.fn().mockImplementationOnce(noNetwork).mockReturnValue(answer)})
  await renderOffer(() => <DiscountPackagesModal onClose={noop} />)
  await tap(screen.getByText('Обновить'))
  expect(screen.getByText('Пакеты откликов')).toBeTruthy()
})
