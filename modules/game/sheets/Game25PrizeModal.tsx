/*
 * Shows the places and their prizes in a sheet, for the profile whose id the atom holds. The query
 * drives what is seen: GameSheet gets its fetching flag and its refetch, and the content only when
 * there is an answer. Without one the children are empty, which GameSheet takes for a failed load.
 */
import {useAtomValue} from 'jotai'
import {View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Game25RulesLink} from '../blocks'
import {useGame25PrizesModalQuery} from '../game.generated'
import {game25CommonStylesheet} from '../game25CommonStylesheet'
import {PrizePicture} from '../pictures'
import {GameSheet, type GameSheetProps} from './GameSheet'

export function Game25PrizeModal({onClose}: GameSheetProps) {
  const common = useStyleSheet(game25CommonStylesheet)
  // While isFetching is true GameSheet hides its children, so an answer already at hand gives way
  // to the spinner during a reload.
  const {data, isFetching, refetch} = useGame25PrizesModalQuery({prepId: useAtomValue(profileIdAtom)})
  const answer = data?.game25PrizesModal
  return (
    <GameSheet isLoading={isFetching} reload={refetch} onClose={onClose}>
      {answer && (
        <>
          <PrizePicture />
          <Typography font="HeadingM">{answer.title}</Typography>
          <Typography font="BodyL">{answer.description}</Typography>
          {answer.prizesInfoList.map(({place, prize}) => (
            <View key={place} style={common.row}>
              <Typography font="BodyL" style={common.rest}>
                {place}
              </Typography>
              <Typography font="BodyL" color="g450">
                {prize}
              </Typography>
            </View>
          ))}
          {!!answer.legalRulesUrl && <Game25RulesLink url={answer.legalRulesUrl} onClick={onClose} />}
        </>
      )}
    </GameSheet>
  )
}
