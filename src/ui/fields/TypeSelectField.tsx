import { RightOutline } from 'antd-mobile-icons'
import { useMemo } from 'react'
import { classNames } from '../../app/classNames'
import { openOverlay } from '../../app/stack'
import { showToast } from '../../app/toast'
import { chooseSubtypes, TypeTags, TypeTreePage } from '../pickers/TypeTreePage'
import { type TypeChoice, type TypeNode, typeTree } from '../pickers/types'
import { type FieldProps, FieldRow } from './FieldRow'
import picker from './PickerField.module.css'
import styles from './TypeSelectField.module.css'

interface TypeSelectFieldProps extends FieldProps<TypeChoice> {
  /** The whole category, as the server lists it. */
  types: TypeNode[]
  /** Only subtypes of the given type can be chosen. */
  fixed?: boolean
  /** Types whose code occurs in this text aren't offered. */
  excludedCodes?: string | null
}

/** A record's type, with the subtypes that were chosen of it. */
export function TypeSelectField({ value, onChange, types, fixed, excludedCodes, ...field }: TypeSelectFieldProps) {
  const tree = useMemo(() => typeTree(types), [types])
  const { label } = field
  const choice = value ?? { type: null, types: [] }
  const name = types.find(({ code }) => code === choice.type)?.name

  const chooseType = () => {
    const offered = tree.filter(({ code }) => !(code && excludedCodes?.includes(code)))
    openOverlay(<TypeTreePage title={label} tree={offered} value={choice} onChange={onChange} />)
  }
  const chooseOfFixedType = async () => {
    const subtypes = tree.find(({ code }) => code === choice.type)?.children
    if (!subtypes) return showToast('暂无子类型！')
    const chosen = await chooseSubtypes(label, subtypes, choice.types)
    if (chosen) onChange({ ...choice, types: chosen })
  }
  return (
    <FieldRow {...field} layout="line" onTap={fixed ? chooseOfFixedType : chooseType}>
      <div className={styles.choice}>
        <button type="button" className={picker.value}>
          <span className={classNames(picker.text, !choice.type && picker.hint)}>
            {choice.type ? name : `请选择${label}`}
          </span>
          <RightOutline className={picker.arrow} />
        </button>
        <TypeTags types={choice.types} />
      </div>
    </FieldRow>
  )
}
