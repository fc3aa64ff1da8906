"""Landmine, Super Bull, 3 in Line and Baseball."""
from score import dart, part, roll


def call(text):
    """The organ of the ball park: a stroke for each base, and the crowd's hands"""
    return part("horns", 100, text, 0.13, hold=1.2, swell=5) + part("rhodes", 88, text, 0.13, hold=3) + part("kit", 70, "clap", at=0.13 * len(text.split()))


def rocket(at, tones):
    return part("kit", 104, "snare", at=at) + part("timpani", 92, "D3", at=at, hold=4) + part("glock", 84, tones, 0.05, at=at + 0.05, hold=6, swell=-5)


CLIPS = {  # seconds, LUFS, notes
    "BombSound": (1.5, -15, part("timpani", 127, "D2+A2+D3", hold=10) + part("kit", 127, "snare+crash+clap", hold=12)
                  + roll("timpani", "D2", 0.08, 0.7, 110, 30, 24)),
    # The ox lows, and the wildest stamps and bellows
    "Ox1Sound": (1.2, -18, part("trombone", 104, "A2 D3:4 A2:3", 0.1, hold=1.2) + part("horns", 84, "A2 D3:4 A2:3", 0.1, hold=1.2)),
    "Ox3Sound": (1.7, -15, part("trombone", 120, "D2+A2 A2+E3:2 D3+A3:6 D2+A2:3", 0.1, hold=1.2)
                 + part("brass", 100, ".:3 D3+A3+D4:6", 0.1) + part("timpani", 116, "D2:3 D2:3 D2:3 D2:4", 0.1)
                 + roll("kit", "shaker", 0.3, 1, 120, 60, 40)),
    "LinkSound": (1.6, -16, dart("D5 A5 D6") + part("glock", 88, "D6 E6 F#6 A6 B6 D7", 0.05, at=0.2, hold=8)
                  + part("brass", 100, "A4+D5+F#5+A5", at=0.5, hold=7) + part("timpani", 96, "D3", at=0.5, hold=8)),
    "BaseballBat": (0.5, -19, part("block", 127, "A5+D6", hold=2) + part("kit", 116, "stick")),
    "OneBaseAudioClip": (0.9, -19, call("D4+D5")),
    "TwoBaseAudioClip": (1.0, -18, call("D4+D5 A4+A5")),
    "ThreeBaseAudioClip": (1.1, -17, call("D4+D5 F#4+F#5 A4+A5")),
    "BaseballOut": (0.8, -22, part("trombone", 92, "A3:2 D3:4", 0.1) + part("kit", 84, "conga", at=0.2)),
    "BaseballHomeRun": (1.9, -15, part("brass", 108, "A4 D5 F#5 A5:2 F#5 D5+A5:6", 0.12, hold=0.95)
                        + part("timpani", 100, "D3:6 D3:6", 0.12) + part("kit", 96, "crash", at=0.72, hold=10)),
    "BaseballFirework": (3.8, -18, sum((rocket(0.5 * shot, ("D7 A6 F#6 D6", "E7 B6 A6 E6")[shot % 2]) for shot in range(6)), [])),
}
