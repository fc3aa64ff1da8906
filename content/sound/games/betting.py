"""The betting games. Chips are wood, gold is metal, and the gate stands on drums."""
from score import part, roll

CLIPS = {  # seconds, LUFS, notes
    # The bet: a chip lands, and nothing goes any more
    "CoinSoundEffects": (0.3, -25, part("block", 104, "A5") + part("glock", 60, "A6", at=0.02)),
    "CoinSoundStart": (0.9, -22, part("celesta", 96, "A5+D6 D6+A6", 0.1, hold=5) + part("pizz", 84, "D4")),
    # The gate: a post rises, number after number lights up, the other post stands
    "DragonColumnAppears": (1.1, -18, part("timpani", 100, "D3", hold=8) + part("marimba", 104, "D4+D5 A4 D5 A5", 0.07, hold=4)
                            + part("horns", 80, "D4+A4", at=0.1, hold=6)),
    "DragonGateAudio": (0.25, -27, part("xylo", 88, "A5")),
    "DragonGatePassAudio": (0.8, -20, part("timpani", 92, "A2", hold=5) + part("marimba", 110, "D5+A5+D6", hold=5)),
    # Outcomes
    "WinChip": (0.9, -18, part("celesta", 100, "D6 F#6 A6 D7", 0.07, hold=5, swell=4) + part("pizz", 92, "D4 . . D5", 0.07)),
    "LoseChips": (0.9, -21, part("muted", 96, "B4 A4 F#4 D4:3", 0.12) + part("marimba", 80, "B4 A4 F#4 D4", 0.12, hold=2)),
    "BigGhost": (1.4, -18, part("choir", 100, "D5 F#5 A5 B5 A5+D6:6", 0.1, hold=1.5) + part("celesta", 84, "A6 D7", 0.2, at=0.4, hold=4)),
    "GantryFullyOpen": (1.5, -17, roll("timpani", "A2", 0, 0.3, 60, 100) + part("brass", 104, "A4+D5 A4+D5 A4+D5+F#5+A5:7", 0.12)
                        + part("kit", 84, "crash", at=0.24, hold=10)),
    "GoldChipsSound": (0.7, -25, part("glock", 76, "A6 D7 F#6 B6 E7 A6 D7 B6", 0.06, hold=2, swell=-2)),
}
