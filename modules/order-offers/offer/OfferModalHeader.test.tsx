/*
 * Checks that the frame of the header takes on the new height after a longer title has been laid
 * out; the sizes are given by hand.
 */
import {act, screen} from '@testing-library/react'
import {layOut} from '~/shared/ui/uikit/testing/layOut'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {OfferModalHeader} from './OfferModalHeader'

test('the header grows with a title that has become longer, and cuts nothing off', async () => {
  jest.useFakeTimers()
  const {rerender} = renderInKit(<OfferModalHeader title="Вас выбрали" />)
  layOut(screen.getByText('Вас выбрали'), {width: 300, height: 44})

  const longer = 'Клиент выбрал вас и внёс оплату, можно начинать'
  rerender(<OfferModalHeader title={longer} />)
  const title = screen.getByText(longer)
  layOut(title, {width: 300, height: 76})
  await act(() => jest.advanceTimersByTimeAsync(50))
  // The first parent is the measured content, the second the frame that clips it. At full scale
  // the frame is 76 * 1 high.
  expect(title.parentElement?.parentElement?.style.height).toBe('76px')
})
