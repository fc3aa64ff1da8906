#!/usr/bin/env -S python3 -B
"""Renders the clips of one file in games/: game.py FILE FOLDER. The file has CLIPS = {name: (seconds, LUFS, notes)}."""
import math, pathlib, runpy, sys, tempfile

from render import clip
from score import part
from studio import play

FILES = sorted(pathlib.Path(__file__).with_name("games").glob("*.py"))


def clips_of(file):
    return runpy.run_path(str(file))["CLIPS"]


def main(file, out):
    out.mkdir(parents=True, exist_ok=True)
    clips, notes, starts, at = clips_of(file), [], {}, 0.5
    for name, (seconds, _, tune) in clips.items():
        starts[name] = at
        notes += [(at + start, *rest) for start, *rest in tune]
        at = math.ceil(at + max(seconds, *(start + length for start, length, *_ in tune)) + 2)
    with tempfile.TemporaryDirectory() as folder:
        take = pathlib.Path(folder, "clips.wav")
        play(notes + part("kit", 1, "stick", at=at), take)  # the take ends with its last note
        for name, (seconds, level, _) in clips.items():
            clip(take, starts[name], out / f"{name}.wav", seconds, level)


if __name__ == "__main__":
    main(pathlib.Path(sys.argv[1]), pathlib.Path(sys.argv[2]))
