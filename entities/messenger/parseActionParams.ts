interface ActionParam {
  name?: string | null
  value?: string | null
}

/** A later parameter of the same name wins. */
export const parseActionParams = (params?: (ActionParam | null)[] | null) =>
  params &&
  Object.fromEntries(params.flatMap(param => (param?.name ? [[param.name, param.value] as const] : [])))
