/*
 * Warns of settings that neither the production environment gives nor the list below settles, and
 * of given variables that belong to no setting. It only prints and never sets an exit code.
 */
import { loadEnv } from 'vite'
import { readSettings, variableOf, type Settings } from '../src/frame/settings.ts'

/** Values that are right for a real site too, unless it has others. */
const settled: (keyof Settings)[] = [
  'picturesBase',
  'inspectionFallbackPosition',
  'namingVoteShareTitle',
  'appScheme',
  'linkedIosPage',
  'advertFallbackDeviceId',
  'advertRequestIp',
  'campaignsWithoutForm',
  'mapFallbackPoint',
  'fanCircleId',
  'parentFanCircleId',
  'carrierHotlines',
  'companyName',
  'icpSite',
  'appSlogan',
  'rightsNotice',
  'appPictureCodes',
  'usedShopCompany',
  'platformLoginFallbackUser',
]

/**
 * With no prefix named, `loadEnv` returns only variables that begin with VITE_.
 */
const given = Object.keys(loadEnv('production', '.')).filter(name => name !== 'VITE_USER_NODE_ENV')
/**
 * Only the keys are used, so an empty environment will do.
 */
const names = Object.keys(readSettings({}))
const isSettled = (name: string) => settled.some(other => other === name) || given.includes(variableOf(name))
const open = names.filter(name => !isSettled(name))
const unknown = given.filter(variable => !names.some(name => variableOf(name) === variable))

if (open.length)
  console.warn(
    `\n${open.length} settings still have the value for the stand-ins. A real site needs its own:\n${open.join(', ')}`,
  )
for (const variable of unknown) console.warn(`\n${variable} is no setting: nothing reads it.`)
