import { SmallThemeButton } from '../ui/buttons'
import { showConfirmDialog } from '../ui/dialogs'
import { type Affiliation, AffiliationFields, type AffiliationFieldsProps } from './AffiliationFields'
import styles from './AffiliationList.module.css'

/** The affiliations besides the main one. Each keeps its key while others come and go. */
export type FurtherAffiliations = ReadonlyMap<number, Affiliation>

export const withAnother = (further: FurtherAffiliations): FurtherAffiliations =>
  new Map(further).set(1 + Math.max(-1, ...further.keys()), {})

interface AffiliationListProps extends Omit<AffiliationFieldsProps, 'value' | 'onChange'> {
  value: FurtherAffiliations
  onChange: (further: FurtherAffiliations) => void
}

export function AffiliationList({ value, onChange, ...fields }: AffiliationListProps) {
  const remove = async (key: number) => {
    if (await showConfirmDialog('确定要删除该副Drux组织吗？'))
      onChange(new Map([...value].filter(([each]) => each !== key)))
  }
  return [...value].map(([key, affiliation]) => (
    <section key={key} className={styles.affiliation}>
      <AffiliationFields
        {...fields}
        value={affiliation}
        onChange={changes => onChange(new Map(value).set(key, { ...affiliation, ...changes }))}
      />
      <SmallThemeButton color="var(--danger-color)" width={120} onPress={() => remove(key)}>
        删除
      </SmallThemeButton>
    </section>
  ))
}
