/** One atom for each id, made when it is first asked for: a row that reads it hears only of its own record. */
export function atomsById<Member>(create: (id: string) => Member) {
  const members = new Map<string, Member>()

  function memberOf(id: string) {
    const member = members.get(id) ?? create(id)
    members.set(id, member)
    return member
  }

  /** An atom remembers the record that it last read, so those of a replaced list have to be let go. */
  function keepOnly(records: Record<string, unknown>) {
    for (const id of members.keys()) if (!(id in records)) members.delete(id)
  }

  function forget(id: string, member: Member) {
    if (members.get(id) === member) members.delete(id)
  }

  return Object.assign(memberOf, {keepOnly, forget})
}
