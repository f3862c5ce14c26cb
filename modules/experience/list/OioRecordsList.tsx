/*
 * Shows the records of one section in groups and opens a sheet to add or edit one. The `sheet`
 * state carries the whole life of that sheet: opening sets it, closing makes it invisible, and a
 * timer removes it once the animation is over. The route may ask for a sheet right at mounting. A
 * closing by hand and a finished editing both pass through `hide`, and the former also loads the
 * list again.
 */
import {useMount} from '@vandro/hooks'
import {useRkeRoute} from '@vandro/rke-navigation'
import uniqueId from 'lodash/uniqueId'
import {useEffect, useState} from 'react'
import {ScrollView} from 'react-native'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {Box} from '~/shared/ui/uikit/layout/Box'
import {BoxBrick} from '~/shared/ui/uikit/layout/BoxBrick'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {DEFAULT_ANIMATION_OUT_TIMING} from '~/shared/ui/uikit-rke'
import {EducationItemPreset} from '~/shared/ui/uikit-rke/presets'
import {idParam, ProfileOioAnalytics, recordParams, typeParam} from '../experienceAnalytics'
import {BOX_BRICK_OIO_LOCATOR, EDUCATION_ITEM_PRESET_LOCATOR} from '../locators'
import type {OioEditableRecord, OioRecord, OioSection} from '../records/OioRecord'
import {
  getRecordDate,
  isOnReview,
  type RecordGroup,
  storedPictureSource,
  toEditableRecord,
} from '../records/recordRules'
import {useDetailsOioBySectionType} from '../records/recordsQuery'
import {EditingShutter} from './EditingShutter'

interface Sheet {
  /**
   * New for each opening, even of the same record, so that the editor mounts afresh and reads the
   * record given to it.
   */
  key: string
  rawRecord: OioEditableRecord
  isVisible: boolean
}

/** All records of one section, with the sheet that edits them. */
export function OioRecordsList() {
  const {sectionType, initiallyOpenedId} = useRkeRoute<'profileOioRecordsList'>().params
  const {data: groups, rawSection: section, refetch} = useDetailsOioBySectionType(sectionType)
  const [sheet, setSheet] = useState<Sheet>()

  const open = (rawRecord: OioEditableRecord) => setSheet({key: uniqueId(), rawRecord, isVisible: true})

  // The section itself serves as the empty record: it carries no id, so the editor treats it as
  // new.
  function add(to: OioSection) {
    open(to)
    ProfileOioAnalytics.ProfileExperienceAdd(typeParam(sectionType))
  }

  function edit(of: OioSection, record: OioRecord) {
    const rawRecord = toEditableRecord(of, record)
    open(rawRecord)
    ProfileOioAnalytics.ProfileExperienceEdit(recordParams(rawRecord))
  }

  // Returns early when there is nothing visible to close, so repeated presses during the animation
  // send one closing event. The record stays in the state, as the sheet still draws it while
  // sliding away.
  function hide() {
    if (!sheet?.isVisible) return
    ProfileOioAnalytics.ProfileExperienceEditingClose(idParam(sheet.rawRecord))
    setSheet({...sheet, isVisible: false})
  }

  function close() {
    hide()
    // The moderator may have decided meanwhile. After a save the editor itself reloads.
    void refetch()
  }

  // Null asks for a new record and an id for that record. An id that is not in the section opens
  // nothing.
  useMount(() => {
    if (!section) return
    const record = section.records.find(({id}) => id === initiallyOpenedId)
    if (initiallyOpenedId === null) add(section)
    else if (record) edit(section, record)
  })

  const isClosing = sheet?.isVisible === false
  // Opening another sheet within the animation time makes `isClosing` false, and the cleanup then
  // cancels the timer. Without that, the old timer would remove the new sheet.
  useEffect(() => {
    if (!isClosing) return
    const timer = setTimeout(() => setSheet(undefined), DEFAULT_ANIMATION_OUT_TIMING)
    return () => clearTimeout(timer)
  }, [isClosing])

  // Has to stay below the hooks, which must run in the same order on each render.
  if (!groups || !section) return null
  return (
    <ScreenRoot>
      <ScrollView>
        <Box>
          {groups.map(group => (
            <SettingBlock
              key={group.code}
              {...group}
              isLast={group === groups.at(-1)}
              onPressRecord={record => edit(section, record)}
              onPressAdd={() => add(section)}
            />
          ))}
        </Box>
        <BottomFrame />
      </ScrollView>
      {sheet && (
        <EditingShutter
          key={sheet.key}
          rawRecord={sheet.rawRecord}
          isVisible={sheet.isVisible}
          onClose={close}
          onDone={hide}
        />
      )}
    </ScreenRoot>
  )
}

interface BlockProps extends RecordGroup {
  isLast: boolean
  onPressRecord(record: OioRecord): void
  onPressAdd(): void
}

/**
 * Just the group with the code `all` gets the button for adding. A record counts as invisible to
 * users both when its photo is hidden by the toggle and when it has no photo.
 */
function SettingBlock({title, code, items, isLast, onPressRecord, onPressAdd}: BlockProps) {
  return (
    <BoxBrick
      title={title}
      headerTestID={BOX_BRICK_OIO_LOCATOR}
      disableBottomOffset={isLast}
      {...(code === 'all' && {buttonType: 'add', onButtonPress: onPressAdd})}
    >
      {items.map(record => (
        <EducationItemPreset
          key={record.id}
          testID={EDUCATION_ITEM_PRESET_LOCATOR}
          title={record.elements.inputValue ?? ''}
          description={getRecordDate(record)}
          showImage
          // Without an address the row draws the placeholder, and is as high as its neighbours.
          imageSource={storedPictureSource(record.elements.photoValue) ?? {}}
          isOnReview={isOnReview(record)}
          invisibleToUsers={!record.elements.photoValue?.toggle}
          onPress={() => onPressRecord(record)}
        />
      ))}
    </BoxBrick>
  )
}
