// In words that old browsers understand. Without its root the app doesn't start.
if (![].toSorted) {
  document.body.style.padding = '30% 24px'
  document.body.textContent = window.androidBridge
    ? '手机的系统浏览组件（Android System WebView）版本过低，请在应用商店更新后再打开党Drux。'
    : '浏览器版本过低，请更新浏览器或手机系统后再打开党Drux。'
}
