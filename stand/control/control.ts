/*
 * Turns a method and a name into one command on the journal, the rules, the sockets, the sessions
 * or the whole stand. What the command gives goes back with status 200, and an unknown pair gets
 * 404 with a list of the known ones. A body that isn't valid JSON throws to the caller.
 */
import type {CurrentMarketplace} from '../marketplace'
import type {Emit} from '../world'
import type {Answer} from './answering'
import type {Journal} from './journal'
import type {Rule, Rules} from './rules'

interface Controlled {
  journal: Journal
  rules: Rules
  current: CurrentMarketplace
  emit: Emit
  disconnectAll: () => void
  reset: () => void
}

/** The body of a command; each reads the fields that it needs. */
type CommandData = Rule & {event: string; payload: unknown; accountId: string}
type Command = (data: CommandData) => unknown

/** The address that tests steer the stand through: "DELETE /__stand/journal" and so on. */
export function createControl({journal, rules, current, emit, disconnectAll, reset}: Controlled) {
  const commands: Record<string, Command> = {
    'GET journal': () => journal.entries,
    'DELETE journal': () => journal.clear(),
    'POST rules': rule => rules.add(rule),
    'DELETE rules': () => rules.clear(),
    'POST release': () => rules.release(),
    'POST emit': ({event, payload, accountId}) => emit(event, payload, accountId),
    'DELETE sockets': () => disconnectAll(),
    'POST revoke': ({accountId}) => current().accounts.endSessions(accountId),
    'POST reset': () => reset(),
  }

  return (method: string, name: string, body: Buffer): Answer => {
    const command = commands[`${method} ${name}`]
    if (!command) return {status: 404, data: {error: `Known here: ${Object.keys(commands).join(', ')}`}}
    // An empty body counts as {}, so commands without data need none. A command that gives nothing
    // is answered with {} too.
    return {status: 200, data: command(body.length ? JSON.parse(String(body)) : {}) ?? {}}
  }
}
