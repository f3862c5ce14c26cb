import {screen} from '@testing-library/react'
import {SpecialtiesBlockCode} from '~/entities/specialties'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {SettingBlock} from './SettingBlock'

test.each([
  [5, false],
  [6, true],
])('of %i rows five are shown, with the way to the rest: %s', (length, hasMore) => {
  const details = Array.from({length}, (_, index) => ({id: `${index}`, title: `Услуга ${index}`}))
  renderInKit(
    <SettingBlock
      block={{code: SpecialtiesBlockCode.SPECIALTIES, title: 'Цены', details}}
      onPressHeaderButton={() => {}}
    />,
  )
  expect(screen.getAllByText(/^Услуга/)).toHaveLength(5)
  expect(screen.queryByText('Смотреть все') !== null).toBe(hasMore)
})
