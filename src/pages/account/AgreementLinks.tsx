import styles from './AgreementLinks.module.css'

export interface Agreement {
  title: string
  path: string
}

const agreements: Agreement[] = [
  { title: '用户协议', path: '/disclaimer.html' },
  { title: '隐私政策', path: '/privacy.html' },
]

export function AgreementLinks({ onOpen }: { onOpen: (agreement: Agreement) => void }) {
  return agreements.map(agreement => (
    <button key={agreement.path} type="button" className={styles.link} onClick={() => onOpen(agreement)}>
      《{agreement.title}》
    </button>
  ))
}
