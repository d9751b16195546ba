import { classNames } from '../../app/classNames'
import styles from './AddressField.module.css'
import { type Area, areaOptions, findRegionPath, type Region, regionName } from './areas'
import type { FieldProps } from './FieldRow'
import { pickOption } from './OptionPicker'
import { PickerField } from './PickerField'
import { TextInputBox } from './TextInputBox'

interface RegionFieldProps extends FieldProps<Region> {
  areas: Area[]
}

export function AddressField(props: RegionFieldProps) {
  return <RegionField {...props} required text={regionName(props.value)} />
}

interface AreaFieldRowProps extends RegionFieldProps {
  /** Where the wheels stand while no region is chosen. */
  start?: number[]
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
  start?: number[]
  clearable?: boolean
}

function RegionField({ areas, value, onChange, start = [0, 0, 0], clearable, ...field }: ShownRegionProps) {
  const choose = async () => {
    const options = areaOptions(areas)
    const chosen = await pickOption({
      options,
      start: value?.[0] ? findRegionPath(options, value) : start,
      clearable: clearable && !!field.text,
    })
    if (!chosen) return
    const [province, city, district] = chosen.map(area => area.name)
    onChange([province ?? null, city ?? null, district ?? null])
  }
  return <PickerField {...field} onOpen={choose} />
}
