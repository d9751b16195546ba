interface ImportMetaEnv {
  readonly VITE_SERVER_HOST?: string
  readonly VITE_APP_CHANNEL?: string
  readonly VITE_APP_VERSION: string
}
