/*
 * Lays out the menu and the ratings from the games store, without changing it. Both screens rank
 * players twice, over all time and over the recent games, and place 0 for the week switches them
 * to a variant without prizes. Standings and a player's games arrive sorted fastest first, which
 * the code relies on for places and bests.
 */
import type {
  Game25GlobalRating,
  Game25GlobalRatingItem,
  Game25GlobalRatingsScreen,
  Game25PersonalStatsScreen,
} from '@vandro/network/schema.generated'
import {dayAndMonth} from '../../dates'
import {type createGames, type Game, isRecent} from './createGames'

type Games = ReturnType<typeof createGames>

export const RULES = [
  'На поле 25 чисел. Нажимайте их по порядку, от 1 до 25, как можно быстрее',
  'Ошибки не штрафуются, но секундомер не останавливается',
  'Играйте сколько хотите: в рейтинг идёт лучшее время',
  'Трое самых быстрых за неделю получают бонусы на отклики',
]

/**
 * The index is the place minus one, and the length decides how many places count as winning in the
 * weekly table.
 */
export const PRIZES = ['1 000 бонусов', '500 бонусов', '300 бонусов']

const LISTED_PLACES = 10

/**
 * Three decimals and a comma: 19.64 becomes "19,640 с".
 */
export const timeText = (seconds: number) => `${seconds.toFixed(3).replace('.', ',')} с`

/** From 1; 0 for who isn't there. */
const placeIn = (standings: Game[], id: string) => standings.findIndex(game => game.playerId === id) + 1

export function menuScreen(games: Games, id: string): Game25PersonalStatsScreen {
  const played = games.of(id)
  // The games are sorted by time, so the first is the best; having none means the player is new
  // and sees the onboarding.
  const [best] = played
  if (!best)
    return {
      showOnBoarding: true,
      onBoardingHeader: 'Найдите 25 чисел быстрее всех',
      onBoardingBullets: RULES,
      buttonName: 'Попробовать',
    }

  // Covers all games, not just the week's: 14.218 and 19.64 average to 16.929. It is shown from
  // two games on, since with one it would repeat the best.
  const average = played.reduce((sum, game) => sum + game.seconds, 0) / played.length
  // 0 when the player has no recent game, which leads to the general banner. Place 3 still finds a
  // prize at index 2; place 4 finds none.
  const weekPlace = placeIn(games.standings(isRecent), id)
  return {
    title: 'Игра 25',
    showOnBoarding: false,
    bestResult: timeText(best.seconds),
    infoBlock: [
      {title: 'Сыграно игр', value: String(played.length)},
      played.length > 1 ? {title: 'Среднее время', value: timeText(average)} : null,
      {title: 'Место за всё время', value: String(placeIn(games.standings(), id))},
    ],
    yourRatingBanner: weekPlace
      ? {
          header: 'Рейтинг недели',
          rating: `${weekPlace} место`,
          description: PRIZES[weekPlace - 1]
            ? 'Вы на призовом месте. Удержите его!'
            : 'Призы получают первые трое',
        }
      : {header: 'Общий рейтинг'},
  }
}

/** The week's rating and its prizes are for those who have played in it. */
export function ratingsScreen(games: Games, id: string): Game25GlobalRatingsScreen {
  const allTime = {title: 'За всё время', selected: false, ...table(games.standings(), id, 0)}
  const week = games.standings(isRecent)
  // Rests on the best game within the week, so an older record neither helps nor counts here.
  const place = placeIn(week, id)
  if (!place) return {title: 'Рейтинг', shouldLinkToModalBeStyledAsPrize: false, ratings: [allTime]}

  const prize = PRIZES[place - 1]
  return {
    title: 'Рейтинг',
    shouldLinkToModalBeStyledAsPrize: true,
    yourPrizeBanner: prize
      ? {
          header: `Вы на ${place} месте`,
          description: 'Если вас не обгонят, получите',
          bottomText: prize,
          buttonName: 'Все призы',
          showClosingCross: false,
        }
      : null,
    ratings: [allTime, {title: 'За неделю', selected: true, ...table(week, id, PRIZES.length)}],
  }
}

/**
 * With 3 prize places the list is ranks 1 to 3, a divider, then 4 to 10. With 0 the first slice is
 * empty, the divider is null and ranks 1 to 10 follow.
 */
function table(standings: Game[], id: string, prizePlaces: number): Omit<Game25GlobalRating, 'title'> {
  // Rows are made for everyone before cutting, so that a player in place 14 keeps that rank when
  // shown apart from the list.
  const rows = standings.map(
    (game, index): Game25GlobalRatingItem => ({
      isDivider: false,
      rank: String(index + 1),
      isRankHighlighted: index < prizePlaces,
      userName: game.name,
      result: timeText(game.seconds),
      isResultHighlighted: index < prizePlaces,
      resultDate: dayAndMonth.format(game.playedAt),
      isHighlighted: game.playerId === id,
    }),
  )
  // The separate row is set only for a player below the tenth place; someone within the list is
  // highlighted there instead.
  return {
    topResults: [
      ...rows.slice(0, prizePlaces),
      prizePlaces > 0 ? {isDivider: true} : null,
      ...rows.slice(prizePlaces, LISTED_PLACES),
    ],
    isolatedCurrentResult: rows.slice(LISTED_PLACES).find(row => row.isHighlighted),
  }
}
