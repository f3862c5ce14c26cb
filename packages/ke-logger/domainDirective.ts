// No screen reaches this: the app's schema declares the directive in `gateway/root.graphql`.
import {DomainEnum} from './DomainEnum'

export const DomainDirectiveName = 'domain'

export const DomainDirectiveEnumDef = `
  """ Список частей продукта, к которым относится запрос """
  enum DomainDirectiveEnum {
    ${Object.values(DomainEnum).join('\n')}
  }
`

export const DomainDirectiveDef = `
  directive @${DomainDirectiveName}(domains: [DomainDirectiveEnum!]!) on QUERY | MUTATION | SUBSCRIPTION
`
