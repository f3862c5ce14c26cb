/** What a browser has and jsdom lacks. */
if (!window.matchMedia) {
  window.matchMedia = query =>
    ({
      matches: false,
      media: query,
      addEventListener: () => undefined,
      removeEventListener: () => undefined,
    }) as unknown as MediaQueryList
}

class SilentObserver {
  readonly root = null
  readonly rootMargin = ''
  readonly scrollMargin = ''
  readonly thresholds = []
  observe() {}
  unobserve() {}
  disconnect() {}
  takeRecords = () => []
}

window.ResizeObserver ??= SilentObserver
window.IntersectionObserver ??= SilentObserver

// The gesture library's test helpers load the phone's testing library, whose clean-up waits for ever on a fake clock.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true'
