"""Cuts Inter down to the app's alphabets and writes platform/fonts/files. Run it again when a character is missing:

    pip install fonttools && python scripts/cutFonts.py
"""

from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

ROOT = Path(__file__).parent.parent
INTER = ROOT / "node_modules/@expo-google-fonts/inter"
TARGET = ROOT / "platform/fonts/files"

# Latin, Cyrillic with the Kazakh letters, punctuation, currencies, a few signs and arrows.
CHARACTERS = subset.parse_unicodes(
    "20-7E A0-FF 301 400-45F 490-493 49A-49B 4A2-4A3 4AE-4B1 4BA-4BB 4D8-4D9 4E8-4E9 "
    "2009-2015 2018-201E 2022 2026 202F 2039-203A 2060 20AC 20B8 20BD 2116 2122 "
    "2190-2193 2212 2219 2248 2264-2265 2605 2713"
)

# The brand's heading font is not ours to ship: Inter stands in under its name.
HEADING = "ONY-FORMDigitalZELKO-Medium"
WEIGHTS = {"Inter-Regular": "400Regular", "Inter-Medium": "500Medium", "Inter-SemiBold": "600SemiBold", HEADING: "500Medium"}

for family, weight in WEIGHTS.items():
    font = TTFont(INTER / weight / f"Inter_{weight}.ttf", recalcTimestamp=False)
    cutter = subset.Subsetter(subset.Options(hinting=False, layout_features=["kern", "mark", "ccmp", "locl", "tnum"]))
    cutter.populate(unicodes=CHARACTERS)
    cutter.subset(font)
    # Android knows a font by its file's name, an iPhone by the names inside it.
    for name in font["name"].names:
        if name.nameID in (1, 3, 4, 6):
            name.string = family
    font.save(TARGET / f"{family}.ttf")
