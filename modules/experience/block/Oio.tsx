import {useConditionalEffectOnce} from '@vandro/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {Box} from '~/shared/ui/uikit/layout/Box'
import {BoxBrick} from '~/shared/ui/uikit/layout/BoxBrick'
import {Collapser} from '~/shared/ui/uikit/layout/Collapser'
import {EducationItemPreset} from '~/shared/ui/uikit-rke/presets'
import {PROFILE_EXPERIENCE_TYPES, ProfileOioAnalytics, typeParam} from '../experienceAnalytics'
import type {OioScreen, OioSection, RecordId} from '../records/OioRecord'
import {getRecordDate, isPublished} from '../records/recordRules'
import {useOioData} from '../records/recordsQuery'

const SHOWN_RECORDS = 2

/** The block "Образование и опыт" of the profile page. */
export function Oio() {
  const {data} = useOioData()
  useConditionalEffectOnce(() => data && reportOpening(data), data)
  return data && <Overview data={data} />
}

function reportOpening({sections}: OioScreen) {
  const all = sections.flatMap(({sectionType, records}) => records.map(record => ({...record, sectionType})))
  ProfileOioAnalytics.ProfileExperienceOpen({
    profile_experience_ids: all.map(({id}) => id),
    profile_experience_types: all.map(({sectionType}) => PROFILE_EXPERIENCE_TYPES[sectionType]),
    profile_experience_statuses: all.map(({status}) => status.type),
  })
}

function Overview({data: {title, sections}}: {data: OioScreen}) {
  return (
    <Box title={title}>
      {sections.map(section => (
        <SettingBlock key={section.sectionType} {...section} isLast={section === sections.at(-1)} />
      ))}
    </Box>
  )
}

function SettingBlock({sectionType, title, records, isLast}: OioSection & {isLast: boolean}) {
  const published = records.filter(isPublished)
  const isEmpty = records.length === 0

  /** With null it opens on the editor of a new record. */
  function openList(initiallyOpenedId?: RecordId | null) {
    ProfileOioAnalytics.ProfileExperienceShowMore(typeParam(sectionType))
    rkeNavigation.goTo(NAVIGATION.ProfileOioRecordsList, {sectionType, title, initiallyOpenedId})
  }

  return (
    <BoxBrick
      title={title}
      headerTestID={`${sectionType}_header`}
      buttonType={isEmpty ? 'add' : 'chevron'}
      onButtonPress={() => openList(isEmpty ? null : undefined)}
      footer={published.length > SHOWN_RECORDS && <Collapser onPress={() => openList()} />}
      disableBottomOffset={isLast}
    >
      {/* An empty list would count as content, and the header keep its distance from it. */}
      {published.length > 0 &&
        published
          .slice(0, SHOWN_RECORDS)
          .map(record => (
            <EducationItemPreset
              key={record.id}
              title={record.elements.inputValue ?? ''}
              description={getRecordDate(record)}
              isTitleSingleLine
              onPress={() => openList(record.id)}
            />
          ))}
    </BoxBrick>
  )
}
