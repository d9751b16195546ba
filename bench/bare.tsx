import { NavBar } from 'antd-mobile/2x'
import { createRoot } from 'react-dom/client'

/** What any page made of React and the kit costs: the figures are given as a multiple of it. */
createRoot(document.getElementById('root') as HTMLElement).render(<NavBar>登录</NavBar>)
