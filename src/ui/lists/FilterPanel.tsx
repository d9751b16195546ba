import type { FilterDefinition, FilterValues } from './filters'

interface FilterPanelProps {
  definitions: FilterDefinition[]
  values: FilterValues
  onReset: () => void
  onConfirm: (values: FilterValues) => void
  onClose: () => void
}

export function FilterPanel(_props: FilterPanelProps) {
  return null
}
