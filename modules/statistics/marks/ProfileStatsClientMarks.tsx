/*
 * Draws the card of client marks: the average mark, the number of reviews and the percentage of
 * excellent ones, in three columns of equal width. The help button in the title row and the
 * reviews column both hand an address from the data to `openUrl`, together with a title, and leave
 * the opening to the caller.
 */
import type {KeProfileStatsClientsMarks} from '@vandro/network/schema.generated'
import {plural} from '@vandro/utils'
import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon16LinkExternal, Icon24Help} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {SummaryCard, TitleButton} from '../frames'

const {colors} = TOKENS

interface Props {
  clientsMarks: KeProfileStatsClientsMarks
  /**
   * The result is not used here, so a function that returns a promise fits as well as one that
   * returns nothing.
   */
  openUrl(url: string, title: string): unknown
}

export function ProfileStatsClientMarks({clientsMarks, openUrl}: Props) {
  const {averageMark, reviewsCount, excellentReviewsPercentage, reviewsUrl, intercomUrl} = clientsMarks
  // Serves twice, as the button's accessibility label and as the title given to `openUrl`.
  const helpTitle = 'Что такое средняя оценка'
  const help = (
    <TitleButton label={helpTitle} onPress={() => openUrl(intercomUrl, helpTitle)}>
      <Icon24Help color={colors.g400} />
    </TitleButton>
  )

  // The mark is written the Russian way with at most two decimals: 4.876 reads "4,88" and 5 reads
  // "5". The caption of the reviews takes one of three forms to agree with the number: 1 "Отзыв",
  // 3 "Отзыва", 5 "Отзывов".
  return (
    <SummaryCard testID="profile_stats_client_mark_view" title="Оценки клиентов" button={help}>
      <View style={styles.columns}>
        <View style={styles.column}>
          <Figure
            testID="value_of_clien_mark_view"
            value={averageMark.toLocaleString('ru-RU', {maximumFractionDigits: 2})}
          >
            <Typography font="BodyMCompact" color="g500">
              Оценка
            </Typography>
          </Figure>
        </View>
        <View style={styles.column}>
          <NativeTouchable onPress={() => openUrl(reviewsUrl, 'Отзывы')}>
            <Figure testID="value_of_review_count_view" value={String(reviewsCount)}>
              <Typography font="BodyMCompact" color="blue500">
                {plural(reviewsCount, 'Отзыв', 'Отзыва', 'Отзывов')}
              </Typography>
              <Icon16LinkExternal color={colors.blue500} />
            </Figure>
          </NativeTouchable>
        </View>
        <View style={styles.column}>
          <Figure testID="value_of_review_percentage_view" value={`${excellentReviewsPercentage}%`}>
            <Typography font="BodyMCompact" color="g500">
              На 5+
            </Typography>
          </Figure>
        </View>
      </View>
    </SummaryCard>
  )
}

/** The children are its caption. */
function Figure({value, testID, children}: PropsWithChildren<{value: string; testID: string}>) {
  // The `testID` sits on the value alone, so a test reads the number without its caption. The
  // caption is a row because the reviews column puts an icon after the text.
  return (
    <>
      <Typography testID={testID} font="HeadingM">
        {value}
      </Typography>
      <View style={styles.caption}>{children}</View>
    </>
  )
}

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', alignItems: 'center', gap: 16, margin: 8},
  column: {flex: 1},
  caption: {flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2},
})
