import { classNames } from '../../app/classNames'
import type { Loaded } from '../../app/loaded'
import styles from './AddressField.module.css'
import { type Area, areaOptions, findRegionPath, type Region, regionName } from './areas'
import { showPicker } from './choose'
import type { FieldProps } from './FieldRow'
import { OptionPicker } from './OptionPicker'
import type { Option } from './options'
import { PickerField } from './PickerField'
import { TextInputBox } from './TextInputBox'

interface RegionFieldProps extends FieldProps<Region> {
  areas: Loaded<Area[]>
}

export function AddressField(props: RegionFieldProps) {
  return <RegionField {...props} required text={regionName(props.value)} />
}

interface AreaFieldRowProps extends RegionFieldProps {
  /** The province where the wheels stand while no region is chosen. */
  start?: number
  detail: string | null | undefined
  onDetailChange: (detail: string) => void
}

/** A region that can be cleared, and a box for the rest of the address. */
export function AreaFieldRow({ detail, onDetailChange, ...field }: AreaFieldRowProps) {
  return (
    <div className={styles.address}>
      <RegionField {...field} text={field.value?.filter(Boolean).join(' - ')} clearable />
      <div className={classNames(styles.detail, !field.error && styles.divided)}>
        <TextInputBox value={detail} onChange={onDetailChange} hint="请输入详情地址" label="详情地址" maxLines={2} />
      </div>
    </div>
  )
}

interface ShownRegionProps extends RegionFieldProps {
  text: string | undefined
  start?: number
  clearable?: boolean
}

function RegionField({ areas, value, onChange, start = 0, clearable, ...field }: ShownRegionProps) {
  const choose = async () => {
    const chosen = await showPicker<Area[], Option[]>(areas, known => {
      const options = areaOptions(known)
      const place = value?.[0] ? findRegionPath(options, value) : [options[start] ? start : 0, 0, 0]
      return <OptionPicker options={options} start={place} clearable={clearable && !!field.text} />
    })
    if (!chosen) return
    const [province, city, district] = chosen.map(area => area.name)
    onChange([province ?? null, city ?? null, district ?? null])
  }
  return <PickerField {...field} onOpen={choose} />
}
