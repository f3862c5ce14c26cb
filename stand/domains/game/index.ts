/*
 * Answers the game's screens and saves its results, all from one games store kept in the world.
 * Queries leave the layout to the functions in screens and add the link to the rules. A result is
 * accepted when its hash matches, is stored, and is then compared with the player's best.
 */
import {createHash} from 'node:crypto'
import type {MutationGame25SaveResultArgs} from '@vandro/network/schema.generated'
import {GraphQLError} from 'graphql'
import type {Caller, CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createGames} from './createGames'
import {GAME_PROOF} from './proof'
import {menuScreen, PRIZES, RULES, ratingsScreen, timeText} from './screens'

const legalRulesUrl = (caller: Caller) => `${siteOf(caller)}/documents/game25`

export const domain: CreateDomain = world => {
  const games = world.use(createGames)

  return {
    query: {
      // The link is added after the spread, so both variants of the menu carry it, the onboarding
      // one too.
      game25PersonalStatsScreen: (_arguments, caller) => ({
        ...menuScreen(games, caller.account.id),
        legalRulesUrl: legalRulesUrl(caller),
      }),
      game25RulesModal: (_arguments, caller) => ({
        title: 'Правила игры',
        rules: RULES,
        legalRulesUrl: legalRulesUrl(caller),
      }),
      game25GlobalRatingsScreen: (_arguments, {account}) => ratingsScreen(games, account.id),
      game25PrizesModal: (_arguments, caller) => ({
        title: 'Призы недели',
        description: 'Каждый понедельник начисляем бонусы троим самым быстрым. Ими можно платить за отклики.',
        prizesInfoList: PRIZES.map((prize, index) => ({place: `${index + 1} место`, prize})),
        legalRulesUrl: legalRulesUrl(caller),
      }),
    },
    mutation: {
      game25SaveResult({result, hash}: MutationGame25SaveResultArgs, {account}) {
        // The number is hashed as JavaScript prints it: 14.20 enters the text as "14.2". The app
        // has to build the same string, in the same order, or the result is refused.
        if (hash !== createHash('md5').update(`${account.id}-${result}-${GAME_PROOF}`).digest('hex'))
          throw new GraphQLError('Wrong hash')

        // Stored before the best is read, so a first game is its own record. A repeated time isn't
        // added twice, yet equals the best again and gets the same headline.
        games.add({playerId: account.id, name: account.name, seconds: result, playedAt: Date.now()})
        const best = games.of(account.id)[0]?.seconds ?? result
        return {
          title: 'Результат',
          headerText: result === best ? 'Новый личный рекорд!' : 'Хорошо, но вы умеете быстрее',
          result: timeText(result),
          bestResult: timeText(best),
          goToRatingButtonText: 'К рейтингу',
          playAgainButtonText: 'Сыграть ещё',
        }
      },
    },
  }
}
