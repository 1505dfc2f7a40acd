/*
 * Takes the reader through signing up for a subject. `choose` picks the form and opens the layer;
 * `submit` then asks for login, checks the time window and the form, and lets `send` hand it in.
 * Afterwards the QR code appears or the layer closes, and closing resets both the code and the
 * remembered form.
 */
import { computed, reactive, ref, watch } from 'vue'
import { firstComplaint, type Check } from '@/frame/form/checks'
import { requireLogin, useDetail, useHashLayer, usePageTimers, useSubmit } from '@/frame/page'
import { isLoggedIn, store } from '@/frame/session'
import { toast } from '@/frame/ui/toast'
import { useActivityId } from '../campaign'
import { alreadySignedUp, fetchSignUpStatus } from '../sign-up/api'
import { sendApply, type Application } from './api'
import type { SubjectSection } from './config'

/** What a form hands in. */
interface FilledForm {
  checks: Check[]
  application: Application
  onAccepted?: () => void
}

const formKey = 'isPersonApply'

/** The reader's sign-up for a subject: its status, the layer with the chosen form, and the way through it. */
export function useApplication(config: SubjectSection<'signUp'>) {
  const activityId = useActivityId()
  const layer = useHashLayer('apply')
  const { after } = usePageTimers()
  const isOffered = config.person.isOffered || config.club.isOffered

  // The stored choice counts only when both forms are offered: 'false' then brings back the club
  // form, anything else the person form.
  const isPerson = ref(
    !config.club.isOffered || (config.person.isOffered && sessionStorage.getItem(formKey) !== 'false'),
  )
  const showsCode = ref(false)

  const {
    content: isSignedUp,
    emptiness,
    refresh: checkStatus,
  } = useDetail(async () => isLoggedIn() && (await fetchSignUpStatus(activityId)).isSignedUp, { optional: true })
  // False is an answer too, so only undefined in both means that the status is still being asked
  // for.
  const isChecking = () => (isSignedUp.value ?? emptiness.value) === undefined

  // The exact start and end times still count as open, and without a window it is always open.
  function phase() {
    if (config.window && Date.now() < config.window.start) return 'early'
    return config.window && Date.now() > config.window.end ? 'over' : 'open'
  }

  function choose(kind: 'person' | 'club') {
    if (kind === 'person' && isChecking()) return toast('正在确认是否已报名，请稍后...')
    isPerson.value = kind === 'person'
    store(sessionStorage, formKey, isPerson.value)
    layer.open()
  }

  async function send({ application, onAccepted }: FilledForm) {
    await sendApply(activityId, application)
    // Set at once so that the page needn't wait for `checkStatus`, which runs on unawaited.
    isSignedUp.value = true
    onAccepted?.()
    checkStatus()
  }

  const submit = useSubmit(send, {
    may: () => requireLogin({ inApp: true }),
    check: ({ checks }) =>
      firstComplaint([[phase() === 'early', '活动报名未开始'], [phase() === 'over', '活动报名已结束'], ...checks]),
    success: '报名成功！',
    failure({ code, message }) {
      // There is nothing left to send, so the layer closes, after a delay in which the message can
      // be read.
      if (code === alreadySignedUp) after(1000, layer.close)
      return message || '报名失败'
    },
    wait: config.qrCodeImg ? 0 : 2000,
    done: () => (config.qrCodeImg ? (showsCode.value = true) : layer.close()),
  })

  // Code and layer follow each other: hiding the code closes the layer, and closing the layer
  // hides the code. The stored form is dropped on closing, so it outlasts a reload only while the
  // layer is open.
  watch(showsCode, isShown => isShown || layer.close())
  watch(layer.isOpen, isOpen => {
    if (isOpen) return
    showsCode.value = false
    sessionStorage.removeItem(formKey)
  })

  const isOpen = computed(() => isOffered && layer.isOpen.value)
  return reactive({ config, isOffered, isSignedUp, isPerson, isOpen, showsCode, phase, choose, submit })
}

export type SubjectApplication = ReturnType<typeof useApplication>
