import { ThemeButton, useOneAtATime } from '../ui/buttons'
import { useFormState } from '../ui/fields/form'
import { FormFooter } from './FormFooter'

export interface SubmitButtonsProps {
  /**
   * Is told false for a draft, whose fields weren't checked. While its promise is open no button takes a tap. When it
   * fails, the form stands there as it was.
   */
  onSubmit: (commit: boolean) => Promise<unknown>
  /** One button, which submits, instead of two. */
  singleSubmit?: boolean
  primaryLabel?: string
}

/** Ends a form whose record can be kept as a draft. */
export function SubmitButtons({ onSubmit, singleSubmit, primaryLabel }: SubmitButtonsProps) {
  const form = useFormState()
  const [send, sending] = useOneAtATime(onSubmit)
  const submit = () => form.validate() && send(true)
  return (
    <FormFooter>
      {!singleSubmit && (
        <ThemeButton type="outline" disabled={sending} onPress={() => form.hasItsFiles() && send(false)}>
          保存
        </ThemeButton>
      )}
      <ThemeButton disabled={sending} onPress={submit}>
        {primaryLabel ?? (singleSubmit ? '提交' : '发布')}
      </ThemeButton>
    </FormFooter>
  )
}
