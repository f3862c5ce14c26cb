/*
 * Checks how the phone's web view recovers from failures and ended processes, against a small mock
 * of the system's view. Each mounted mock adds a record to mockViews, whose text tells the method
 * and address it was mounted with. The tests send events through the recorded props and then read
 * the newest record, so they can tell a reload in place from a new view.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import type {ReactElement} from 'react'
import {Text} from 'react-native'
import type {WebView as Contract} from './contract'

interface Events {
  source: {uri: string; method: string; body?: string}
  renderError(): ReactElement
  onNavigationStateChange(state: object): void
  onContentProcessDidTerminate(): void
  onRenderProcessGone(): void
}

interface View {
  props: Events
  shown: string
  /** The page couldn't be loaded. */
  fail(): void
}

/** The system's views of pages: each shows what it has loaded, until its process is ended. */
const mockViews: View[] = []

// Jest lifts this call above the imports, and lets its factory use an outer variable only if the
// name begins with "mock".
jest.mock('react-native-webview', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react')
  class SystemWebView extends Component<Events> {
    override state = {hasFailed: false}
    /**
     * The text is made once, at mounting: another source given to the same view wouldn't show
     * here. Only a new key on the component's side brings a new record.
     */
    view = {
      props: this.props,
      shown: `${this.props.source.method} ${this.props.source.uri}`,
      fail: () => this.setState({hasFailed: true}),
    }
    override componentDidMount() {
      mockViews.push(this.view)
    }
    reload() {
      this.view.shown = 'loaded again'
      this.setState({hasFailed: false})
    }
    override render() {
      // Handlers are made anew at each render, and the tests must call the newest.
      this.view.props = this.props
      return this.state.hasFailed ? this.props.renderError() : null
    }
  }
  return {WebView: SystemWebView}
})

// By its full name, or the browser's driver would come.
const {WebView} = jest.requireActual<{WebView: Contract}>('./index.tsx')

const BANK = 'https://bank.example/pay'

const Failure = ({reload}: {reload(): void}) => <Text onPress={reload}>Обновить</Text>

function openPage() {
  // Records left by an earlier test would be taken for this one's.
  mockViews.length = 0
  render(<WebView source={{uri: BANK, body: 'sum=5'}} Failure={Failure} />)
  // A function, not a record: after a second mounting the last record is another one.
  return () => mockViews.at(-1) ?? fail()
}

const fail = () => {
  throw new Error('No page is shown')
}

/** The system ends the process, of which each kind of phone tells in its own way. */
function endProcess(view: (typeof mockViews)[number], event: keyof Events & `on${string}Process${string}`) {
  view.shown = ''
  act(() => view.props[event]())
}

test('a page whose process an iPhone has ended is loaded again', () => {
  const view = openPage()
  endProcess(view(), 'onContentProcessDidTerminate')
  // Only the mock's reload writes this text, so the view was kept and not replaced.
  expect(view().shown).toBe('loaded again')
})

test('a page whose process Android has ended goes on in another view, where it was', () => {
  const view = openPage()
  endProcess(view(), 'onRenderProcessGone')
  // No navigation was told yet, so the address is still the source's, and the form is sent again.
  expect(view().shown).toBe(`POST ${BANK}`)

  act(() => view().props.onNavigationStateChange({url: `${BANK}/wait`}))
  endProcess(view(), 'onRenderProcessGone')
  // The address now differs from the source's: it is asked for by GET, without the body.
  expect(view().shown).toBe(`GET ${BANK}/wait`)
})

test('a page that could not be loaded can be asked for again', () => {
  const view = openPage()
  act(() => view().fail())
  fireEvent.click(screen.getByText('Обновить'))
  expect(view().shown).toBe(`POST ${BANK}`)
  // The new view starts without a failure, so the button has gone.
  expect(screen.queryByText('Обновить')).toBeNull()
})

test("a bank's next page that could not be loaded is asked for again, and not the card's form before it", () => {
  const view = openPage()
  act(() => view().props.onNavigationStateChange({url: `${BANK}/confirm`}))
  act(() => view().fail())
  fireEvent.click(screen.getByText('Обновить'))
  expect(view().shown).toBe(`GET ${BANK}/confirm`)
})

test("the bank's page comes back after Android has taken a link of the bank's app for a page", () => {
  const view = openPage()
  // The second address is no page and isn't remembered, so the first stays the one to return to.
  for (const url of [`${BANK}/choice`, 'bank100000000001://pay']) {
    act(() => view().props.onNavigationStateChange({url}))
  }
  act(() => view().fail())
  fireEvent.click(screen.getByText('Обновить'))
  expect(view().shown).toBe(`GET ${BANK}/choice`)
})

test('what is no page never reaches the view, by which an iPhone would end the app', () => {
  mockViews.length = 0
  render(<WebView source={{uri: 'tel:+79990000000'}} Failure={Failure} />)
  // The failure is drawn in its place, so no view is mounted at all.
  expect(mockViews).toEqual([])
})
