import { AddOutline } from 'antd-mobile-icons'
import { AffiliationFields } from '../../forms/AffiliationFields'
import { AffiliationList, withAnother } from '../../forms/AffiliationList'
import { publicDepartments } from '../../forms/publicDepartments'
import { useFormState, useFormValue } from '../../ui/fields/form'
import { frameworkTree } from '../../ui/fields/organisations'
import type { FrameworkNode } from '../../ui/pickers/organisation'
import styles from './OrganisationFields.module.css'
import type { Registration } from './registration'

/** The organisation that a new member belongs to, and any further ones. */
export function OrganisationFields() {
  const form = useFormState()
  const registration = useFormValue((values: Registration) => values)
  const { further } = registration
  const fields = { label: 'Drux组织', departments: publicDepartments }
  return (
    <>
      <AffiliationFields
        {...fields}
        tree={mainOrganisations}
        value={registration}
        onChange={changes => form.set({ ...changes })}
      />
      <AffiliationList
        {...fields}
        tree={furtherOrganisations}
        value={further}
        onChange={next => form.set({ further: next })}
      />
      <button type="button" className={styles.add} onClick={() => form.set({ further: withAnother(further) })}>
        <AddOutline />
        添加所属基层组织
      </button>
    </>
  )
}

const treeWithout =
  (...codes: string[]) =>
  (nodes: FrameworkNode[]) =>
    frameworkTree(nodes.filter(node => !codes.includes(node.organizeCode ?? '')))

/** Everyone belongs to one organisation, and may have posts in further ones. */
const mainOrganisations = treeWithout('ZMGZJG')
const furtherOrganisations = treeWithout('DSZZ', 'OFFICE', 'SZGZWYH')
