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

window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
