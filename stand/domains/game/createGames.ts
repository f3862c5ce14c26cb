import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY} from '../../dates'

export interface Game {
  playerId: string
  name: string
  seconds: number
  playedAt: number
}

export const isRecent = ({playedAt}: Game) => Date.now() - playedAt < 7 * DAY

const {andrey, vera} = SAMPLE_ACCOUNTS

/** Name, seconds, days ago, and the account where the player has one. */
const SAMPLE_GAMES: [string, number, number, string?][] = [
  ['Тимур Галиев', 11.84, 64],
  ['Елена Жукова', 12.907, 31],
  ['Дарья Миронова', 13.52, 2],
  [andrey.name, 14.218, 1, andrey.id],
  [andrey.name, 19.64, 3, andrey.id],
  ['Сергей Панов', 15.033, 4],
  ['Наталья Ершова', 15.76, 18],
  ['Артём Беляев', 16.402, 0],
  ['Ксения Романова', 17.115, 5],
  ['Михаил Дёмин', 17.98, 1],
  ['Алина Сафина', 18.644, 3],
  ['Павел Крылов', 19.27, 6],
  ['Юлия Лебедева', 20.851, 2],
  ['Роман Ткачёв', 22.19, 0],
  ['Светлана Юдина', 24.6, 4],
  ['Глеб Наумов', 28.347, 1],
  [vera.name, 31.502, 40, vera.id],
  ['Лариса Фомина', 36.08, 5],
]

/** Every game that was played. */
export function createGames() {
  const games: Game[] = SAMPLE_GAMES.map(([name, seconds, daysAgo, playerId = name]) => ({
    playerId,
    name,
    seconds,
    playedAt: Date.now() - daysAgo * DAY,
  }))

  const of = (playerId: string) =>
    games.filter(game => game.playerId === playerId).sort((a, b) => a.seconds - b.seconds)

  return {
    /** The best first. */
    of,

    /** The same time again is a retry after a lost answer. */
    add(game: Game) {
      if (!of(game.playerId).some(({seconds}) => seconds === game.seconds)) games.push(game)
    },

    /** Each player's best game among those that count, the fastest first. */
    standings(counts: (game: Game) => boolean = () => true) {
      const players = new Set(games.map(game => game.playerId))
      return [...players].flatMap(id => of(id).find(counts) ?? []).sort((a, b) => a.seconds - b.seconds)
    },
  }
}
