import {fakeSection} from '../testing/fakeRecords'
import {
  ErrorMessages,
  type FormErrors,
  type FormValues,
  getDefaultFormValues,
  RecordSchema,
  type ValidationContext,
} from './RecordSchema'

const NOW = new Date().getFullYear()
const FILE = {uri: 'file:///1.jpg', type: 'image/jpeg', name: '1.jpg'}
const {required, yearsMinMaxLength, endMustBeAfterStart, inn, photo} = ErrorMessages

const check = (values: Partial<FormValues>, context?: Partial<ValidationContext>) =>
  RecordSchema(
    {inputValue: 'МГУ', yearsValue: {start: 2010, toggle: true}, photoValue: {}, ...values},
    {isINNInput: false, isYearsSingleType: false, hasUploadedImage: false, ...context},
  )

test.each<[Partial<FormValues>, Partial<ValidationContext>, FormErrors | undefined]>([
  [{inputValue: '  '}, {}, {inputValue: required}],
  [{inputValue: ''}, {isINNInput: true}, {inputValue: inn}],
  [{inputValue: '12345678901'}, {isINNInput: true}, {inputValue: inn}],
  [{inputValue: '123456789012'}, {isINNInput: true}, undefined],
  [{yearsValue: {start: NOW - 110, end: NOW, toggle: false}}, {}, undefined],
  [{yearsValue: {start: NOW - 111, toggle: true}}, {}, {start: yearsMinMaxLength}],
  [{yearsValue: {start: NOW + 1, toggle: true}}, {}, {start: yearsMinMaxLength}],
  [{yearsValue: {start: '2015', end: '2015', toggle: false}}, {}, undefined],
  [{yearsValue: {start: '2015', end: '2014', toggle: false}}, {}, {end: endMustBeAfterStart}],
  [{yearsValue: {start: '', end: '2014', toggle: false}}, {}, {start: required}],
  [{yearsValue: {start: '2015', end: NOW + 1, toggle: false}}, {}, {end: yearsMinMaxLength}],
  [{yearsValue: {start: 'нет', end: ' ', toggle: false}}, {}, {start: required, end: required}],
  [{yearsValue: {start: 2015, end: 2014}}, {}, {end: endMustBeAfterStart}],
  [{photoValue: {toggle: true}}, {}, {file: photo}],
  [{photoValue: {toggle: true}}, {hasUploadedImage: true}, undefined],
  [{photoValue: {toggle: true, deleted: true}}, {hasUploadedImage: true}, {file: photo}],
  [{photoValue: {toggle: true, file: FILE}}, {}, undefined],
  [{photoValue: {toggle: false, deleted: true}}, {hasUploadedImage: true}, undefined],
])('%j with %j has the errors %j', (values, context, errors) => {
  expect(check(values, context).errors).toEqual(errors)
})

test.each<[string, FormValues['yearsValue'], boolean, FormValues['yearsValue']]>([
  ['an ongoing range', {start: '20 15', end: '1', toggle: true}, false, {start: 2015, toggle: true}],
  ['a single year', {start: '2015', end: '1'}, true, {start: 2015}],
  ['a range that came without its switch', {start: '2015', end: '2020'}, false, {start: 2015, end: 2020}],
])('what is saved of %s', (_, yearsValue, isYearsSingleType, saved) => {
  const {values} = check({inputValue: ' МГУ\n', yearsValue}, {isYearsSingleType})
  expect(values).toStrictEqual({inputValue: 'МГУ', yearsValue: saved, photoValue: {}})
})

test('a new range starts as ongoing, and stored values are not merged with the empty ones', () => {
  const {elements} = fakeSection()
  const stored = {yearsValue: {start: 2010, end: 2012}, photoValue: {toggle: true}}
  expect(getDefaultFormValues(elements).yearsValue).toEqual({start: '', end: '', toggle: true})
  expect(getDefaultFormValues().yearsValue).toEqual({start: ''})
  expect(getDefaultFormValues({...elements, ...stored})).toEqual({inputValue: '', ...stored})
})
