/*
 * Shows the game's rules as bullets in a GameSheet, with a link to the legal rules when the answer
 * has one.
 */
import {useAtomValue} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {Typography} from '~/shared/ui/uikit'
import {Bullets, Game25RulesLink} from '../blocks'
import {useGame25RulesModalQuery} from '../game.generated'
import {GameSheet, type GameSheetProps} from './GameSheet'

export function Game25RulesModal({onClose}: GameSheetProps) {
  const {data, isFetching, refetch} = useGame25RulesModalQuery({prepId: useAtomValue(profileIdAtom)})
  // Stays undefined until the query has an answer; the sheet then gets no children and offers a
  // reload once fetching ends.
  const answer = data?.game25RulesModal
  return (
    <GameSheet isLoading={isFetching} reload={refetch} onClose={onClose}>
      {answer && (
        <>
          <Typography font="HeadingM">{answer.title}</Typography>
          <Bullets texts={answer.rules} />
          {!!answer.legalRulesUrl && <Game25RulesLink url={answer.legalRulesUrl} onClick={onClose} />}
        </>
      )}
    </GameSheet>
  )
}
