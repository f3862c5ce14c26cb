import {act} from '@testing-library/react'
import {noop} from '@vandro/utils'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {toEditableRecord} from '../records/recordRules'
import {fakeRecord, fakeSection} from '../testing/fakeRecords'
import {ErrorMessages} from './RecordSchema'
import {createRecordForm} from './recordForm'
import {YearsFormElement} from './YearsFormElement'

const {required, yearsMinMaxLength, endMustBeAfterStart} = ErrorMessages

test.each([
  ['', '', []],
  ['', 2999, [yearsMinMaxLength]],
  [2010, 2005, [endMustBeAfterStart]],
])('the years from "%s" to "%s" are answered with %j', (start, end, messages) => {
  const yearsValue = {start, end, toggle: false}
  const record = toEditableRecord(fakeSection(), fakeRecord(1, 'confirmed', {yearsValue}))
  const form = createRecordForm(record)
  const {container} = renderInKit(
    <YearsFormElement field={form.yearsValue} years={record.elements.years} onFocus={noop} />,
  )
  act(() => void form.validate())

  const shown = [required, yearsMinMaxLength, endMustBeAfterStart].filter(text =>
    container.textContent.includes(text),
  )
  expect(shown).toEqual(messages)
})
