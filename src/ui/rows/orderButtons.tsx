import styles from './orderButtons.module.css'

interface OrderButtonProps {
  onPress: () => void
  disabled?: boolean
}

export const OrderDetailButton = ({ onPress }: OrderButtonProps) => (
  <button type="button" className={styles.button} onClick={onPress}>
    查看详情
  </button>
)

export const ConfirmReceiptButton = ({ onPress, disabled }: OrderButtonProps) => (
  <button type="button" className={`${styles.button} ${styles.filled}`} disabled={disabled} onClick={onPress}>
    确认收货
  </button>
)
