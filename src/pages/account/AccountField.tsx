import { CloseCircleFill } from 'antd-mobile-icons'
import { type MouseEvent, useState } from 'react'
import { closeKeyboard } from '../../app/keyboard'
import { TextInputBox } from '../../ui/fields/TextInputBox'
import styles from './AccountField.module.css'
import { forgetLoginUserName, loadLoginUserNames } from './loginNames'

interface AccountFieldProps {
  value: string
  onChange: (account: string) => void
}

/** Offers the names that were typed on this phone before. */
export function AccountField({ value, onChange }: AccountFieldProps) {
  const [names, setNames] = useState<string[]>()

  const toggleNames = async (event: MouseEvent) => {
    if (event.target instanceof HTMLInputElement) setNames(names ? undefined : await loadLoginUserNames())
  }
  const type = (name: string) => {
    setNames(undefined)
    onChange(name)
  }
  const choose = (name: string) => {
    closeKeyboard() // which may still be composing another one
    type(name)
  }
  const forget = (name: string) => {
    setNames(names?.filter(each => each !== name))
    forgetLoginUserName(name)
  }
  return (
    <div className={styles.field} onClick={toggleNames} onBlur={() => setNames(undefined)}>
      <TextInputBox
        large
        exact
        label="账号"
        hint="请输入账号"
        enterKeyHint="next"
        value={value}
        onChange={type}
        onClear={() => onChange('')}
      />
      {names && names.length > 0 && (
        // The tap must reach the name before the input loses its focus, which closes the list.
        <ul className={styles.names} onMouseDown={event => event.preventDefault()}>
          {names.map(name => (
            <li key={name}>
              <button type="button" className={styles.name} onClick={() => choose(name)}>
                {name}
              </button>
              <button type="button" className={styles.forget} aria-label="删除" onClick={() => forget(name)}>
                <CloseCircleFill />
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
