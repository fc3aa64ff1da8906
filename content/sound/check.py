#!/usr/bin/env -S python3 -B
"""Measures what render.py made: check.py FOLDER [FOLDER FOR WHOLE TURNS TO LISTEN TO].
FAULT marks a sound that comes late, distorts, misses its level, or is covered by what sounds with it."""
import array, itertools, math, pathlib, re, statistics, sys, tempfile, wave
from concurrent.futures import ProcessPoolExecutor

import caller, game, score
from render import table
from studio import RATE, loudness

PHONE = "highpass=f=350,highpass=f=350,lowpass=f=9000,"  # what a phone's speaker leaves
CALL = "FenwickVoice/score_"
MUSIC = ["InGameBackgroundTrackPlayer", "HalfItMusic"]
HEARD = -40  # on a phone, beside darts at -20
TURNS = {  # as the app plays them, over the game's music: seconds and clips
    "turn": [(1, "HitSingleClip"), (3, "HitDoubleClip"), (5, "HitMissClip"), (5, CALL + "45"), (7.1, "RemoveDartsEffect"),
             (10, "NextPlayerTrackPlayer"), (10.5, "NextPlayerNameTrackPlayer"), (14, "HitTripleClip")],
    "180": [(1, "HitTriple20Clip"), (2.5, "HitTriple20Clip"), (4, "HitTriple20Clip"), (4, CALL + "180"), (9, "Ton80"),
            (14.6, "RemoveDartsEffect")],
    "177": [(1, "HitTriple20Clip"), (2.5, "HitTriple20Clip"), (4, "HitTripleClip"), (4, CALL + "177"), (7, "HighTon"),
            (11.1, "RemoveDartsEffect")],
    "bust": [(1, "HitSingleBullClip"), (3, "SealingSound"), (4, "HitOverClip"), (5.1, "RemoveDartsEffect")],
    "cricket": [(1, "CloseLineSound"), (3, "HitTripleClip"), (5, "HitDoubleBullClip"), (5.4, "Mark5Sound"), (6, "Mark5Sound"),
                (6.6, "Mark5Sound")],
    "win": [(1, "HitDoubleClip"), (1.5, "WinnerTrackPlayer")],
}


def read(path):
    with wave.open(str(path)) as file:
        return array.array("h", file.readframes(file.getnframes()))


def write(path, data):
    with wave.open(str(path), "wb") as file:
        file.setparams((1, 2, RATE, 0, "NONE", ""))
        file.writeframes(array.array("h", (max(-32768, min(32767, value)) for value in data)))


def decibel(value):
    return 20 * math.log10(max(value, 1) / 32768)


def onset(data, share):
    """Seconds until the sound reaches a share of its peak"""
    level = max(map(abs, data)) * share
    return next(i for i, value in enumerate(data) if abs(value) > level) / RATE


def fault(test, text):
    return f"  FAULT: {text}" if test else ""


def clip(folder, name, seconds, level):
    path = folder / f"{name}.wav"
    data = read(path)
    peak, late, lufs = decibel(max(map(abs, data))), onset(data, 0.1), max(loudness(path))
    bands = (max(loudness(path, f"highpass=f={f},highpass=f={f},lowpass=f={2 * f},lowpass=f={2 * f},"))
             for f in (350, 700, 1400, 2800, 5600))
    line = f"{name:27} {len(data) / RATE:5.2f} {1000 * late:5.1f} {peak:6.1f} {lufs:6.1f} " \
           f"{max(loudness(path, PHONE)):6.1f} " + "".join(f"{band:5.0f}" for band in bands)
    if name in score.LOOPS:  # the step over the seam, beside the largest step anywhere
        seam, largest = abs(data[0] - data[-1]), max(abs(a - b) for a, b in itertools.pairwise(data))
        line += f"  seam {seam} of {largest}" + fault(seam > largest / 4, "clicks")
    line += fault(abs(len(data) / RATE - seconds) > 0.01, "length")
    return line + fault("Hit" in name and late > 0.005, "late") + fault(peak > -1, "peak") + fault(abs(lufs - level) > 0.5, "level")


def call(folder, score):
    """The dart has 0.4 s for itself; the film follows 3 s after it, after a 180 5 s"""
    data = read(folder / f"{CALL}{score}.wav")
    start, seconds, peak = onset(data, 0.03), len(data) / RATE, decibel(max(map(abs, data)))
    speech = max(loudness(folder / f"{CALL}{score}.wav", caller.SPEECH))
    return f"call {score:3}: {start:.2f} to {seconds:.2f} s, peak {peak:.1f}, speech {speech:.1f}" \
        + fault(not 0.39 < start < 0.48, "start") + fault(seconds > (4.8 if score == 180 else 2.95), "long") \
        + fault(peak > -1, "peak") + fault(speech < caller.LEVEL - 0.5, "level")


def music(folder, name):
    """The whole of a game's music is heard on a phone, and its loudest moment stays under every call"""
    path = folder / f"{name}.wav"
    phone, speech = statistics.median(loudness(path, PHONE)), max(loudness(path, caller.SPEECH))
    return f"{name}: {phone:.1f} on a phone, {speech:.1f} where the caller speaks" + fault(phone < HEARD, "unheard") \
        + fault(speech > caller.LEVEL - 10, "covers the calls")


def turn(folder, name, out):
    """Each sound against all the others, over a phone, in the 0.4 s in which it is loudest"""
    events = TURNS[name] + [(0, "InGameBackgroundTrackPlayer")]
    length = round((max(at for at, _ in events) + 6) * RATE)
    stems = []
    for at, who in events:
        start = round(at * RATE)
        data = array.array("i", read(folder / f"{who}.wav")[:length - start])
        stems.append(array.array("i", bytes(4 * start)) + data + array.array("i", bytes(4 * (length - start - len(data)))))
    whole = array.array("i", map(sum, zip(*stems)))
    write(out / f"{name}.wav", whole)
    peak = decibel(max(map(abs, whole)))
    lines = [f"{name}: peak {peak:.1f} dB" + fault(peak > -0.5, "peak")]
    with tempfile.TemporaryDirectory() as spare:
        one, rest = pathlib.Path(spare, "one.wav"), pathlib.Path(spare, "rest.wav")
        for (at, who), stem in zip(events[:-1], stems):
            write(one, stem)
            write(rest, map(int.__sub__, whole, stem))
            alone, others = max(zip(loudness(one, PHONE), loudness(rest, PHONE)))
            lines.append(f"  {at:5.1f} {who:27} {alone:6.1f} over {others:6.1f}" + fault(alone < others + 6, "covered"))
    return "\n".join(lines)


def main(folder, out):
    out.mkdir(parents=True, exist_ok=True)
    with ProcessPoolExecutor() as pool:
        turns = [pool.submit(turn, folder, name, out) for name in TURNS]
        clips = [pool.submit(clip, folder, name, *wanted) for name, wanted in table().items()]
        clips += [pool.submit(clip, folder, name, seconds, level)
                  for file in game.FILES for name, (seconds, level, _) in game.clips_of(file).items()]
        calls = [pool.submit(call, folder, score) for score in range(1, 181)]
        calls += [pool.submit(music, folder, name) for name in MUSIC]
        print("clip                            s    ms   peak   LUFS  phone  350  700  1k4  2k8  5k6 Hz")
        text = "\n".join(job.result() for job in clips + calls + turns)
    print(text)
    sys.exit("FAULT" in text)


if __name__ == "__main__":
    with tempfile.TemporaryDirectory() as spare:
        main(pathlib.Path(sys.argv[1]), pathlib.Path(sys.argv[2] if len(sys.argv) > 2 else spare))
