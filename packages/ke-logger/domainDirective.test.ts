/*
 * Compares the domains in the logger's directive text with those of the gateway's schema, order
 * included, so a domain added on one side alone fails the test.
 */
import {readFileSync} from 'node:fs'
import {buildSchema, printType} from 'graphql'
import {DomainDirectiveDef, DomainDirectiveEnumDef} from './domainDirective'

function domainsOf(schemaText: string) {
  const type = buildSchema(schemaText, {assumeValid: true}).getType('DomainDirectiveEnum')
  return type && printType(type).match(/\b[A-Z_]{4,}\b/g)
}

test('log tags name the same domains as the gateway does', () => {
  const ours = domainsOf(DomainDirectiveEnumDef + DomainDirectiveDef)
  // Without this check two missing enums would count as equal, both being undefined.
  expect(ours).toContain('KE_CORE')
  expect(ours).toEqual(domainsOf(readFileSync('gateway/root.graphql', 'utf8')))
})
