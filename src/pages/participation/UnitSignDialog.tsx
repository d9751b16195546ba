import { useState } from 'react'
import { useGuard } from '../../app/layers'
import { loadForSending } from '../../app/loadForSending'
import { apiPost } from '../../app/requests'
import { useLayer } from '../../app/stack'
import { type Source, useSource } from '../../app/useLoaded'
import { AdoptingUnit, OpinionReport, UnitSign } from '../../records/manuscripts'
import { DialogPanel } from '../../ui/DialogPanel'
import { FormSelect } from '../../ui/fields/FormSelect'
import { ListCheckCircle } from '../../ui/rows/CheckCircle'
import { differ } from '../../ui/unsaved'
import { WhenLoaded } from '../../ui/WhenLoaded'
import { loadReport, opinions } from './opinions'
import { quarterOf, quarterOptions, quarterValue } from './quarters'
import styles from './UnitSignDialog.module.css'

/** Marks which units took a report up, and in which quarter. Closes with "yes" when that is saved. */
export function UnitSignDialog({ report }: { report: OpinionReport }) {
  const { close } = useLayer<'yes'>()
  const units = useSource(adoptingUnits)
  const [signs, setSigns] = useState(report.unitList ?? [])
  useGuard({ waitsForMember: () => differ(report.unitList, signs) })

  const isOf = (unit: AdoptingUnit) => (sign: UnitSign) => sign.unitId === unit.id
  const add = (unit: AdoptingUnit, quarter?: Partial<UnitSign>) => {
    const { id: unitId, unitName, unitMark } = unit
    setSigns([...signs, { ...UnitSign.create(), newsId: report.id, unit, unitId, unitName, unitMark, ...quarter }])
  }
  const remove = (unit: AdoptingUnit) => setSigns(signs.filter(sign => !isOf(unit)(sign)))
  const choose = (unit: AdoptingUnit, value: string | null) => {
    const quarter = value ? quarterOf(value) : {}
    if (signs.some(isOf(unit))) setSigns(signs.map(sign => (isOf(unit)(sign) ? { ...sign, ...quarter } : sign)))
    else add(unit, quarter)
  }
  const save = async () => {
    const now = await loadForSending(giveUp => loadReport(report.id, giveUp))
    await apiPost(`${opinions.module}/unitSign`, OpinionReport.write({ ...now, unitList: signs }), { repeatable: true })
    close('yes')
  }
  return (
    <DialogPanel title="打标签" onSave={save}>
      <WhenLoaded of={units}>
        {known =>
          known.map(unit => {
            const sign = signs.find(isOf(unit))
            const quarter = sign && quarterValue(sign)
            return (
              <div key={unit.id} className={styles.unit}>
                <ListCheckCircle ticked={sign !== undefined} onChange={ticked => (ticked ? add(unit) : remove(unit))}>
                  {unit.unitName}
                </ListCheckCircle>
                <FormSelect
                  frame="bare"
                  label={`${unit.unitName}采用季度`}
                  options={quarterOptions(quarter)}
                  value={quarter}
                  onChange={value => choose(unit, value)}
                />
              </div>
            )
          })
        }
      </WhenLoaded>
    </DialogPanel>
  )
}

const adoptingUnits: Source<AdoptingUnit[]> = { path: '/admin/scpo/unit/select', read: AdoptingUnit.readList }
