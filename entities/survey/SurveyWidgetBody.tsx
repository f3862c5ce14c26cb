/*
 * Draws a survey as a card: a title above a row of equally wide options, each with a picture and
 * perhaps a caption. Whatever the survey is, its data comes in through `data`, and a press goes
 * straight to the option's own `onPress`, so the card holds no state.
 */
import {memo} from 'react'
import {View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'
import {ImageBySurveyOption} from './ImageBySurveyOption'

const SURVEY_WIDGET_BODY_VIEW_LOCATOR = 'survey_widget_body_view'

interface Props {
  data: {
    title?: string | null
    /**
     * Type and title together make the React key, so no pair may repeat within one survey. An
     * option without `onPress` is drawn but disabled, and one with an empty title shows its
     * picture alone.
     */
    options?: {title?: string | null; type?: string | null; onPress?(): void}[] | null
  }
  /** A grey card, for a light screen. */
  darkContainerMode?: boolean
  isCompletedMode?: boolean
}

/**
 * `memo` compares the props shallowly: a caller that builds a new `data` object on each render
 * gets no benefit from it.
 */
export const SurveyWidgetBody = memo(function SurveyWidgetBody({
  data,
  darkContainerMode,
  isCompletedMode,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Missing options hide the title too. An empty list still draws the card, with an empty row.
  if (!data.options) return null
  return (
    <View
      style={[styles.card, darkContainerMode && styles.grey, isCompletedMode && styles.centered]}
      testID={SURVEY_WIDGET_BODY_VIEW_LOCATOR}
    >
      <Typography font="HeadingS" style={styles.text}>
        {data.title}
      </Typography>
      <View style={styles.options}>
        {data.options.map(({title, type, onPress}) => (
          <NativeTouchable
            key={`${type} ${title}`}
            style={styles.option}
            testID={`${type}_survey_widget`}
            disabled={!onPress}
            onPress={onPress}
          >
            <ImageBySurveyOption optionType={type} darkContainerMode={darkContainerMode} />
            {!!title && (
              <Typography font="BodyMCompact" style={styles.text}>
                {title}
              </Typography>
            )}
          </NativeTouchable>
        ))}
      </View>
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {
    minHeight: 206,
    gap: spaces[4],
    paddingHorizontal: spaces[4],
    paddingVertical: spaces[6],
    borderRadius: radii.l,
    backgroundColor: colors.g100,
  },
  grey: {backgroundColor: colors.g200},
  centered: {justifyContent: 'center'},
  options: {flexDirection: 'row', gap: spaces[3]},
  option: {flex: 1, alignItems: 'center', gap: spaces[2], borderRadius: radii.l},
  text: {textAlign: 'center'},
}))
