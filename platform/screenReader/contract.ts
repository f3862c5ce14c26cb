export interface ScreenReader {
  isOn(): Promise<boolean>
}
