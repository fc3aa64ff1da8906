"""The drinking games: glasses, a hen, and machines that tick."""
from score import part, roll

CREEP = "D3 . A3 . F#3 . A3 . D3 . A3 . B3 A3 F#3 E3 B2 . F#3 . D3 . F#3 . A2 . E3 . A3 . E3 . "
AN_OCTAVE_UP = CREEP.replace("3", "4").replace("2", "3")  # a phone has no bass

CLIPS = {  # seconds, LUFS, notes
    # Between the games: names roll and stop, cups pour, a beer is full
    "DrinkRoll": (3.0, -23, part("block", 84, "A5 E5 A5 E5 A5 E5 A5 E5 A5:1.5 E5:1.5 A5:2 E5:2 A5:3 E5:4 A5:5", 0.07)
                  + part("glock", 96, "D6+A6", at=2.0, hold=8)),
    "CupClip": (0.5, -25, part("pizz", 80, "D4 A4 E4 B4 F#4 D5", 0.06, hold=1.5)),
    "CheerClip": (1.0, -21, part("glock", 96, "A6+B6 D7+E7", 0.09, hold=6) + part("kit", 84, "clap", at=0.2)),
    "DrinkPassClip": (1.4, -19, part("xylo", 100, "D5 F#5 A5 D6:2 A5 D6+F#6", 0.1, hold=2) + part("pizz", 90, "D4:3 A3:3 D4", 0.1)),
    "DrinkDrawClip": (1.2, -21, part("xylo", 92, "A5:2 E5:2 A5+E5", 0.12, hold=2) + part("pizz", 84, "A3:4 A3", 0.12)),
    # A challenge: the hen is glad of a miss, and the signs at the end
    "DrinkCluck": (0.7, -25, part("muted", 84, "B5 A5 B5 D6:2", 0.07, at=0.3, hold=0.8)),
    "DrinkSafe": (0.9, -19, part("musicbox", 104, "A5 D6 F#6+A6", 0.09, at=0.2, hold=4)),
    "DrinkOut": (1.1, -21, part("muted", 92, "A4 F#4 D4:2", 0.17, at=0.2)),
    # Counters, clock and reels
    "DrinkTick": (0.12, -32, part("block", 80, "A5", 0.05)),
    "DrinkClockStart": (1.2, -23, part("celesta", 90, "A5 A5 D6", 0.2, hold=2)),
    "DrinkDoor": (0.9, -19, part("timpani", 108, "D3", at=0.25, hold=4) + part("block", 108, "D4 . D4 D4", 0.11, at=0.25, swell=-22)),
    "DrinkLever": (0.5, -25, roll("kit", "stick", 0, 0.3, 60, 100, 25)),
    "DrinkReelRests": (0.4, -22, part("block", 108, "D4") + part("glock", 72, "A6", hold=2)),
    # Half-it's music goes round on tiptoe
    "HalfItMusic": (19.2, -29, part("pizz", 60, CREEP * 2, 0.3) + part("pizz", 100, AN_OCTAVE_UP * 2, 0.3)
                    + part("celesta", 56, ".:12 B5 A5 F#5:2 .:12 E5 F#5 E5:2 " * 2, 0.3)),
}
