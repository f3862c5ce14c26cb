import {adRequestOf, targetingOf} from './targeting'

const FACTS = {
  projects: [],
  specialties: ['101', '103'],
  rating: '4.9',
  geo: 'moscow',
  age: '35',
  active: false,
}

test.each([[null], [{}], [{profile: {pid: '5'}}], [{profile: {adTargetingForYandex: FACTS}}]])(
  'no targeting for %j',
  me => expect(targetingOf({me})).toBeNull(),
)

test('the request names the facts by number, and what is missing as the empty text', () => {
  expect(adRequestOf({pid: '5', ...FACTS}, 'ios')).toEqual({
    age: '35',
    parameters: {
      puid1: '101:103',
      puid2: 'ios',
      puid3: '',
      puid4: 'moscow',
      puid5: '0',
      puid6: '',
      puid7: '4.9',
      puid8: '35',
      puid9: '5',
    },
  })
})
