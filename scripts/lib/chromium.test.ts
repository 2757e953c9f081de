/*
 * Tests which installers ensureChromium tries, in what order, and what it says when none works.
 * Each row describes a machine by its browser, system and user. The lookups and commands are
 * mocked to match, so nothing is installed and the attempts are merely recorded.
 */
import fs from 'node:fs'
import * as harness from '~/e2e/harness/chromium'
import { ensureChromium } from './chromium'
import * as commands from './run'

const ROOT = 0
const SOMEBODY = 501

afterEach(() => jest.restoreAllMocks()) // other tests share this process and its files

test.each([
  { who: 'whoever has one', found: '/usr/bin/chromium', installs: [] },
  { who: 'root on Debian', isDebian: true, user: ROOT, installs: ['apt-get', 'apt-get'] },
  {
    who: 'root where Debian’s package is missing',
    isDebian: true,
    user: ROOT,
    refuses: 'apt-get',
    installs: ['apt-get', 'playwright-core'],
  },
  { who: 'anybody else on Debian', isDebian: true, user: SOMEBODY, installs: ['playwright-core'] },
  { who: 'anybody on a Mac', user: SOMEBODY, installs: ['playwright-core'] },
  {
    who: 'somebody without a line',
    user: SOMEBODY,
    refuses: 'playwright-core',
    installs: ['playwright-core'],
    advice: /install Chrome/,
  },
])(
  '$who gets a browser by $installs',
  async ({ found, isDebian = false, user = ROOT, refuses, installs, advice }) => {
    const installed: string[] = []
    // Stands in for both run and runTool, whose first argument is the program. On Debian apt-get
    // appears twice, for update and install; if refused, the failed update ends it and
    // playwright-core follows.
    const install = async (name: string) => {
      installed.push(name)
      return { ok: name !== refuses, output: '' }
    }
    // Keeps out a CHROMIUM_PATH from the shell, which would be checked first.
    jest.replaceProperty(process, 'env', { NODE_ENV: 'test' })
    jest.spyOn(harness, 'findChromium').mockReturnValue(found)
    jest.spyOn(commands, 'run').mockImplementation(install)
    jest.spyOn(commands, 'runTool').mockImplementation(install)
    jest.spyOn(fs, 'existsSync').mockReturnValue(isDebian)
    jest.spyOn(process, 'getuid').mockReturnValue(user)
    jest.spyOn(console, 'log').mockReturnValue()

    const told = await ensureChromium()
    expect(installed).toEqual(installs)
    if (advice) expect(told).toMatch(advice)
    else expect(told).toBeUndefined()
  },
)
