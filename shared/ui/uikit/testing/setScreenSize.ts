import {screen} from '~/platform/screen'

/** For component tests. jsdom's own screen has no size, and so counts as small. */
export const setScreenSize = (width: number, height: number) =>
  jest.spyOn(screen, 'size').mockReturnValue({width, height})
