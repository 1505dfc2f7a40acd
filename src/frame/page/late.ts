import { defineAsyncComponent, defineComponent, h, shallowRef, watch, type Component, type ShallowRef } from 'vue'
import { noConnection } from '../server'
import Graph from '../ui/Graph.vue'
import { toast } from '../ui/toast'

type Load<Piece> = () => Promise<{ default: Piece }>

/** `placeholder` stands for the piece until it has arrived. It gets what asks for a lost one again. */
function late<Piece extends Component>(
  load: Load<Piece>,
  placeholder: (again: ShallowRef<(() => void) | undefined>) => Component,
) {
  const again = shallowRef<() => void>()
  return defineAsyncComponent({
    loader: load,
    delay: 0,
    loadingComponent: placeholder(again),
    onError(error, retry) {
      console.error(error)
      again.value = () => {
        again.value = undefined
        retry()
      }
    },
  })
}

/** A part of a page whose module doesn't hold up the rest. A lost one says so in its place, and a tap asks again. */
export const latePart = <Piece extends Component>(load: Load<Piece>) =>
  late(load, again =>
    defineComponent(() => {
      again.value?.()
      return () => again.value && h(Graph, { type: 'networktimeerror', small: true, onClick: again.value })
    }),
  )

/**
 * A layer whose module is fetched apart. When an open one is lost, the reader is told and the layer closes by its event
 * `closing`, so that the next tap asks again.
 */
export const lateLayer = <Piece extends Component>(load: Load<Piece>, closing = 'update:modelValue') =>
  late(load, again =>
    defineComponent(
      (layer: { modelValue?: boolean }, { emit }) => {
        again.value?.()
        watch([again, () => layer.modelValue], ([isLost], [wasLost]) => {
          if (!isLost || layer.modelValue === false) return
          if (wasLost) return again.value?.()
          toast(noConnection)
          emit(closing, false)
        })
        return () => null
      },
      { props: ['modelValue'], emits: [closing], inheritAttrs: false },
    ),
  )
