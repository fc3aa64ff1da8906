#!/usr/bin/env python3
"""lengths.py FOLDER: writes lengths.csv, from which the app knows how long each sound and film lasts."""
import subprocess
import sys
import wave
from pathlib import Path


def seconds(file):
    if file.suffix == ".wav":
        with wave.open(str(file)) as sound:
            return sound.getnframes() / sound.getframerate()
    return float(subprocess.check_output(["ffprobe", "-v", "error", "-show_entries", "format=duration", "-of", "csv=p=0", file]))


folder = Path(sys.argv[1])
files = sorted([*folder.glob("sounds/**/*.wav"), *folder.glob("films/*.mp4")])
(folder / "lengths.csv").write_text("".join(f"{file.relative_to(folder)},{seconds(file):.4f}\n" for file in files))
