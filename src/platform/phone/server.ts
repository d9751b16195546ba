/** Where its files, its pages and their cookies are. The app's own page is from elsewhere. */
export const server = `https://${import.meta.env.VITE_SERVER_HOST}`
