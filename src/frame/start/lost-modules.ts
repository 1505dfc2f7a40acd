/** What the loader of the built program keeps of a module. */
interface Loading {
  id: string
  /** Until the module has run: settles when all that it stands on has arrived, or one of them is lost. */
  L?: Promise<unknown>
}

interface Loader {
  import: (...request: unknown[]) => Promise<unknown>
  [registry: symbol]: Record<string, Loading>
}

/** The loader remembers lost modules and would never ask for them again. After this module it does. */
const loader: Loader | undefined = Reflect.get(window, 'System')
if (loader) {
  const load = loader.import.bind(loader)
  const [registry] = Object.getOwnPropertySymbols(loader)
  const forgetLost = () =>
    Object.values(loader[registry]).forEach(({ id, L: arrival }) => arrival?.catch(() => delete loader[registry][id]))

  loader.import = (...request) => {
    const module = load(...request)
    module.catch(forgetLost)
    return module
  }
}

export {}
