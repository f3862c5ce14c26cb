export interface Fonts {
  /**
   * Makes the kit's font families known, and returns at once: no text waits for a font. The files are cut by
   * `scripts/cutFonts.py`.
   */
  register(): void
}
