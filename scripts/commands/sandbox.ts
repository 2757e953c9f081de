/** The local platform alone, with the app as it was built last. */
import { command } from '~/scripts/lib/command'
import { openSandbox } from '~/scripts/lib/openSandbox'
import { chosenPort } from '~/scripts/lib/port'

command(async () => openSandbox(await chosenPort()))
