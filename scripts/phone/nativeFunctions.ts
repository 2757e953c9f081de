import { readdirSync, readFileSync } from 'node:fs'
import { join, parse } from 'node:path'
import { runTool } from '../lib/run'

/** What a module of Expo can do, by name. */
export interface ExpoModule {
  async: string[]
  sync: string[]
  classes: string[]
}

/** Which native functions the app finds on a phone, as the sources of its libraries have them. */
export interface NativeFunctions {
  expo: Record<string, ExpoModule>
  /** The modules of React Native and of all libraries that aren't Expo's. */
  others: Record<string, string[]>
  /** What React Native's own native side answers when it is asked for a switch. */
  flags: Record<string, boolean>
}

interface Autolinking {
  modules: { projects: { sourceDir: string; modules: { classifier: string }[] }[] }[]
}

const read = (file: string) => readFileSync(file, 'utf8')

const filesIn = (folder: string, names: RegExp): string[] =>
  readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name)
    if (!entry.isDirectory()) return names.test(entry.name) ? [path] : []
    return /^(build|local-maven-repo|test|androidTest|__tests__)$/.test(entry.name)
      ? []
      : filesIn(path, names)
  })

const namesIn = (text: string, pattern: RegExp) =>
  [...text.matchAll(pattern)].flatMap(([, ...names]) => names.filter(Boolean))

/** Expo's modules are described in Kotlin: `Name("ExpoClipboard")`, `AsyncFunction("getStringAsync")`. */
function readExpoModule(className: string, sources: string[]): [string, ExpoModule] | undefined {
  const source = sources.find(text => new RegExp(`class ${className}\\b`).test(text)) ?? ''
  const [, literal, constant] = /\bName\((?:"([^"]+)"|([\w.]+))\)/.exec(source) ?? []
  const value = new RegExp(`val ${constant?.split('.').pop()}\\b[^=\\n]*= "([^"]+)"`)
  const name = literal ?? sources.map(text => value.exec(text)?.[1]).find(Boolean)
  if (!name) return undefined
  const functions = (kind: string) => namesIn(source, new RegExp(`\\b${kind}\\b(?:<.*?>)?\\("(\\w+)"`, 'g'))
  return [
    name,
    {
      async: functions('AsyncFunction'),
      sync: functions('Function'),
      classes: namesIn(source, /\bClass(?:<.*?>)?\((?:"(\w+)"|(\w+)::class)/g),
    },
  ]
}

async function readExpoModules() {
  const { ok, output } = await runTool('expo-modules-autolinking', [
    'resolve',
    '--platform',
    'android',
    '--json',
  ])
  if (!ok) throw new Error(output)
  const { modules } = JSON.parse(output) as Autolinking
  return Object.fromEntries(
    modules
      .flatMap(({ projects }) => projects)
      .filter(project => project.modules.length)
      .flatMap(project => {
        const sources = filesIn(project.sourceDir, /\.kt$/).map(read)
        return project.modules.flatMap(({ classifier }) => {
          const found = readExpoModule(classifier.split('.').pop() ?? '', sources)
          return found ? [found] : []
        })
      }),
  )
}

const REACT_NATIVE = 'node_modules/react-native'

/** All others declare theirs in a `Spec`, from which the interface is made that their Kotlin has to implement. */
function readOtherModules() {
  const kotlin = filesIn(join(REACT_NATIVE, 'ReactAndroid/src/main/java'), /\.(kt|java)$/).map(read)
  const implemented = new Set(kotlin.flatMap(source => source.match(/\bNative\w+Spec\b/g) ?? []))
  /** React Native also declares what only other systems have. What is written in C++ is everywhere. */
  const isOnAndroid = (file: string, name: string) =>
    !file.startsWith(REACT_NATIVE + '/') || name.endsWith('Cxx') || implemented.has(`${parse(file).name}Spec`)
  const folders = Object.keys(JSON.parse(read('package.json')).dependencies).flatMap(library => {
    const root = join('node_modules', library)
    const { codegenConfig } = JSON.parse(read(join(root, 'package.json')))
    return codegenConfig?.jsSrcsDir ? [join(root, codegenConfig.jsSrcsDir)] : []
  })
  return Object.fromEntries(
    [join(REACT_NATIVE, 'src/private'), ...folders]
      .flatMap(folder => filesIn(folder, /\.[jt]sx?$/))
      .flatMap(file => {
        const source = read(file)
        const [, name] = /TurboModuleRegistry\.get(?:Enforcing)?<[^>]*>\(\s*['"](\w+)['"]/.exec(source) ?? []
        const [, spec] = /interface Spec extends \w+ \{(.*?)\n *\}$/ms.exec(source) ?? []
        if (!name || !spec || !isOnAndroid(file, name)) return []
        const [indent = ''] = /^ +(?=\S)/m.exec(spec) ?? [] // what stands further in belongs to a function
        const member = new RegExp(`^${indent}(?:\\+|readonly )?(\\w+)\\??\\s*[(:<]`, 'gm')
        return [[name, namesIn(spec, member)]]
      }),
  )
}

const FLAGS = join(REACT_NATIVE, 'ReactCommon/react/featureflags/ReactNativeFeatureFlagsDefaults.h')

const readFlags = () =>
  Object.fromEntries(
    [...read(FLAGS).matchAll(/\w+ (\w+)\(\) override \{\s*return ([^;]+);/g)].map(([, name, value]) => [
      name,
      JSON.parse(value ?? 'false'),
    ]),
  )

export const readNativeFunctions = async (): Promise<NativeFunctions> => ({
  expo: await readExpoModules(),
  others: readOtherModules(),
  flags: readFlags(),
})
