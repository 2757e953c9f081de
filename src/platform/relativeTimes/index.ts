// The phone's engine has no Intl.RelativeTimeFormat: without one, dates would say "2 days ago" in every language.
if (!('RelativeTimeFormat' in Intl)) void import('./words')
