import { defineAsyncComponent, defineComponent, h, ref, watch, type Component, type Ref } from 'vue'
import { noConnection } from '../server'
import Graph from '../ui/Graph.vue'
import { toast } from '../ui/toast'

type Load<Piece> = () => Promise<{ default: Piece }>

/** Whether the last try has failed, and what starts the next one. */
interface Loading {
  isLost: Readonly<Ref<boolean>>
  tryAgain: () => void
}

/** `placeholder` stands for the piece until it has arrived. */
function late<Piece extends Component>(load: Load<Piece>, placeholder: (loading: Loading) => Component) {
  const isLost = ref(false)
  let retry = () => {}
  function tryAgain() {
    isLost.value = false
    retry()
  }
  return defineAsyncComponent({
    loader: load,
    delay: 0,
    loadingComponent: placeholder({ isLost, tryAgain }),
    onError(error, next) {
      console.error(error)
      retry = next
      isLost.value = true
    },
  })
}

/** A part of a page whose module doesn't hold up the rest. A lost one says so in its place, and a tap asks again. */
export const latePart = <Piece extends Component>(load: Load<Piece>) =>
  late(load, ({ isLost, tryAgain }) =>
    defineComponent(() => {
      if (isLost.value) tryAgain()
      return () => isLost.value && h(Graph, { type: 'networktimeerror', small: true, onClick: tryAgain })
    }),
  )

/**
 * A layer whose module is fetched apart. When an open one is lost, the reader is told and the layer closes by its event
 * `closing`, so that the next tap asks again.
 */
export const lateLayer = <Piece extends Component>(load: Load<Piece>, closing = 'update:modelValue') =>
  late(load, ({ isLost, tryAgain }) =>
    defineComponent(
      (layer: { modelValue?: boolean }, { emit }) => {
        if (isLost.value) tryAgain()
        watch([isLost, () => layer.modelValue], ([lost, isOpen], [wasLost]) => {
          if (!lost || isOpen === false) return
          if (wasLost) return tryAgain()
          toast(noConnection)
          emit(closing, false)
        })
        return () => null
      },
      { props: ['modelValue'], emits: [closing], inheritAttrs: false },
    ),
  )
