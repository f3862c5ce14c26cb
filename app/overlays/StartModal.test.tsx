import {act, screen} from '@testing-library/react'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {StartModal} from './StartModal'

jest.mock('@vandro/ke-common/storage/openCount', () => ({getOpenCount: async () => 6}))

const TITLE = 'На балансе долг'

test.each([
  [undefined, true, true],
  [3, true, true],
  [4, true, false],
  [0, true, false],
  [3, false, false],
])(
  'on the sixth start, with a frequency of %s and a profile that is fresh: %s, the window shows: %s',
  async (frequency_of_occurrence, updatedFromBackend, isShown) => {
    // The overlays are drawn before the profile arrives.
    getDefaultStore().set(profileAtom, undefined)
    renderInKit(<StartModal />)
    await act(async () => {})

    const start_modal = {title: TITLE, frequency_of_occurrence}
    await act(async () => getDefaultStore().set(profileAtom, {id: '1', updatedFromBackend, start_modal}))
    expect(screen.queryByText(TITLE) !== null).toBe(isShown)
  },
)
