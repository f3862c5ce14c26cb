import {act, render} from '@testing-library/react'
import type {WebView as Contract} from './contract'

interface Events {
  source: {uri: string; method: string; body?: string}
  onNavigationStateChange(state: object): void
  onContentProcessDidTerminate(): void
  onRenderProcessGone(): void
}

/** The system's views of pages: each shows what it has loaded, until its process is ended. */
const mockViews: {props: Events; shown: string}[] = []

jest.mock('react-native-webview', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react')
  class SystemWebView extends Component<Events> {
    view = {props: this.props, shown: `${this.props.source.method} ${this.props.source.uri}`}
    override componentDidMount() {
      mockViews.push(this.view)
    }
    reload() {
      this.view.shown = 'loaded again'
    }
    override render() {
      this.view.props = this.props
      return null
    }
  }
  return {WebView: SystemWebView}
})

// By its full name, or the browser's driver would come.
const {WebView} = jest.requireActual<{WebView: Contract}>('./index.tsx')

const BANK = 'https://bank.example/pay'

function openPage() {
  mockViews.length = 0
  render(<WebView source={{uri: BANK, body: 'sum=5'}} />)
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
  expect(view().shown).toBe('loaded again')
})

test('a page whose process Android has ended goes on in another view, where it was', () => {
  const view = openPage()
  endProcess(view(), 'onRenderProcessGone')
  expect(view().shown).toBe(`POST ${BANK}`)

  act(() => view().props.onNavigationStateChange({url: `${BANK}/wait`}))
  endProcess(view(), 'onRenderProcessGone')
  expect(view().shown).toBe(`GET ${BANK}/wait`)
})

test('what is no page never reaches the view, by which an iPhone would end the app', () => {
  mockViews.length = 0
  render(<WebView source={{uri: 'tel:+79990000000'}} />)
  expect(mockViews).toEqual([])
})
