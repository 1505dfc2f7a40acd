/*
 * Checks that an identity arriving late from the host spares what the reader has typed or deleted,
 * yet still fills the untouched number.
 */
import { expect, test, vi } from 'vitest'
import { createApp, reactive } from 'vue'
import { AppCall } from '@/frame/host'
import { emptySignUp, useSignUpForm } from './sign-up-form'

test.each([
  ['nothing', [], '林晓'],
  ['a name', ['老周'], '老周'],
  ['a name that was deleted again', ['老周', ''], ''],
])("the host's late identity after the reader has typed %s", (_, typed, username) => {
  // The reset empties the recorded calls, so `calls[0]` below belongs to this case.
  const ask = vi.spyOn(AppCall, 'getQueryInfo').mockReset()
  const form = reactive(emptySignUp())
  let signUp!: ReturnType<typeof useSignUpForm>
  // `useSignUpForm` asks the host in `onMounted`, which runs only inside a mounted component.
  const app = createApp({
    render: () => null,
    setup: () => ({ signUp: (signUp = useSignUpForm({ form, discard: () => {} })) }),
  })
  app.mount(document.createElement('div'))

  for (const name of typed) form.username = name
  ask.mock.calls[0][0]({ realName: '林晓', mobile: '13800000001' })
  expect(form).toMatchObject({ username, mobile: '13800000001' })
  expect(signUp.hasKnownMobile()).toBe(true)
  app.unmount()
})
