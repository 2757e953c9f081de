// The phone's engine has no Intl.PluralRules: without these it would count as in English.
import 'intl-pluralrules'
