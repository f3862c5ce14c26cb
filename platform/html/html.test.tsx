import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {recordedCalls} from '../recorder'
import {Html} from '.'

const opened = () => recordedCalls('links').map(({args}) => args[0])

test('a fragment is drawn in the given styles, without its script', () => {
  const {container} = render(
    <Html
      html={'<p>Я принимаю <a href="https://example.com">оферту</a></p><script>steal()</script>'}
      baseStyle={{color: 'rgb(1, 1, 1)', fontFamily: 'Inter'}}
      tagsStyles={{a: {color: 'rgb(2, 2, 2)'}}}
      fonts={['Inter']}
    />,
  )

  expect(container.textContent).toBe('Я принимаю оферту')
  expect(screen.getByText('Я принимаю').style).toMatchObject({color: 'rgb(1, 1, 1)', fontFamily: 'Inter'})
  expect(screen.getByText('оферту').style.color).toBe('rgb(2, 2, 2)')
})

test('a link opens through the phone, and one that is a script opens nothing', async () => {
  render(<Html html={'<a href="javascript:steal()">чужая</a> <a href="kedesk-app://balance">своя</a>'} />)
  fireEvent.click(screen.getByText('чужая'))
  fireEvent.click(screen.getByText('своя'))

  await waitFor(() => expect(opened()).toEqual(['kedesk-app://balance']))
})
