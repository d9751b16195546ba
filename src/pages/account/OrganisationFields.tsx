import { AddOutline } from 'antd-mobile-icons'
import { type Affiliation, AffiliationFields } from '../../forms/AffiliationFields'
import { SmallThemeButton } from '../../ui/buttons'
import { showConfirmDialog } from '../../ui/dialogs'
import { useFormState, useFormValue } from '../../ui/fields/form'
import styles from './OrganisationFields.module.css'
import type { Registration } from './registration'
import { furtherOrganisations, mainOrganisations, organisations } from './sources'

/** The organisation that a new member belongs to, and any further ones. */
export function OrganisationFields() {
  const form = useFormState()
  const registration = useFormValue((values: Registration) => values)
  const { further } = registration

  const put = (key: number, affiliation: Affiliation) => form.set({ further: new Map(further).set(key, affiliation) })
  const remove = async (key: number) => {
    if (await showConfirmDialog('确定要删除该副Drux组织吗？'))
      form.set({ further: new Map([...further].filter(([each]) => each !== key)) })
  }
  const fields = { label: 'Drux组织', departments: organisations }
  return (
    <>
      <AffiliationFields
        {...fields}
        tree={mainOrganisations}
        value={registration}
        onChange={changes => form.set({ ...changes })}
      />
      {[...further].map(([key, affiliation]) => (
        <section key={key} className={styles.further}>
          <AffiliationFields
            {...fields}
            tree={furtherOrganisations}
            value={affiliation}
            onChange={changes => put(key, { ...affiliation, ...changes })}
          />
          <div className={styles.remove}>
            <SmallThemeButton color="#ed3836" width={120} onPress={() => remove(key)}>
              删除
            </SmallThemeButton>
          </div>
        </section>
      ))}
      <button type="button" className={styles.add} onClick={() => put(1 + Math.max(-1, ...further.keys()), {})}>
        <AddOutline />
        添加所属基层组织
      </button>
    </>
  )
}
