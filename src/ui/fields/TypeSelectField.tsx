import { RightOutline } from 'antd-mobile-icons'
import { classNames } from '../../app/classNames'
import { derived, type Loaded } from '../../app/loaded'
import { openOverlay } from '../../app/stack'
import { showToast } from '../../app/toast'
import type { ChosenType } from '../pickers/choices'
import { TypeMultiSelectPage } from '../pickers/TypeMultiSelectPage'
import { TypeTags, TypeTreePage } from '../pickers/TypeTreePage'
import { type TypeChoice, type TypeNode, typeTree } from '../pickers/types'
import { choose } from './choose'
import { type FieldProps, FieldRow } from './FieldRow'
import { hintFor } from './PickerField'
import picker from './PickerField.module.css'
import styles from './TypeSelectField.module.css'
import { isMissing } from './validation'

interface TypeSelectFieldProps extends FieldProps<TypeChoice> {
  /** The whole category, as the server lists it. */
  types: Loaded<TypeNode[]>
  /** Only subtypes of the given type can be chosen. */
  fixed?: boolean
  /** Types whose code occurs in this text aren't offered. */
  excludedCodes?: string | null
}

/** A record's type, with the subtypes that were chosen of it. */
export function TypeSelectField({ value, onChange, types, fixed, excludedCodes, ...field }: TypeSelectFieldProps) {
  const { label } = field
  const choice = value ?? { type: null, types: [] }
  const name = types.value?.find(({ code }) => code === choice.type)?.name
  const text = name ?? hintFor(types, !isMissing(choice.type), `请选择${label}`)

  const chooseType = () => {
    const offered = derived(types, all => typeTree(all).filter(({ code }) => !(code && excludedCodes?.includes(code))))
    openOverlay(<TypeTreePage title={label} tree={offered} value={choice} onChange={onChange} />)
  }
  const chooseOfFixedType = () => {
    const subtypes = derived(types, all => typeTree(all).find(({ code }) => code === choice.type)?.children ?? [])
    if (subtypes.value?.length === 0) return showToast('暂无子类型！')
    return choose(
      subtypes,
      tree => <TypeMultiSelectPage title={label} tree={tree} chosen={choice.types} />,
      (chosen: ChosenType[]) => onChange({ ...choice, types: chosen }),
    )
  }
  return (
    <FieldRow {...field} layout="line" onTap={fixed ? chooseOfFixedType : chooseType}>
      <div className={styles.choice}>
        <button type="button" className={picker.value} aria-label={`${label} ${text}`}>
          <span className={classNames(picker.text, !name && picker.hint)}>{text}</span>
          <RightOutline className={picker.arrow} />
        </button>
        <TypeTags types={choice.types} />
      </div>
    </FieldRow>
  )
}
