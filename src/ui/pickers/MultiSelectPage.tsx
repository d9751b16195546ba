import { FlatChoicePage } from './FlatChoicePage'

export interface NamedOption {
  name?: string | null
}

interface MultiSelectPageProps<Option> {
  title: string
  options: readonly Option[]
  chosen: readonly Option[]
}

const nameOf = ({ name }: NamedOption) => name

export function MultiSelectPage<Option extends NamedOption>({ options, ...page }: MultiSelectPageProps<Option>) {
  return <FlatChoicePage {...page} offered={options} idOf={nameOf} nameOf={nameOf} />
}
