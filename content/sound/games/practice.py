"""The practice games. A game's own hit keeps the strokes of a dart, and sounds of what it hits."""
from score import STROKE, dart, part, roll


def block(text):
    """A dart, and the block that it knocks out"""
    return dart(text) + part("block", 104, "D5 A4 D4", 0.09, at=0.25, hold=2, swell=-18)


CLIPS = {  # seconds, LUFS, notes
    # Half-it: the ghost wavers down, the knife hisses and lands
    "GostSound": (1.0, -20, part("choir", 96, "A5 B5 A5 F#5 A5 F#5 E5:3", 0.1, hold=1.6) + part("celesta", 60, "B6 F#6", 0.3, hold=2)),
    "NifeSound": (1.0, -17, part("glock", 84, "A7 F#7 E7 D7 B6 A6", 0.03, hold=2) + roll("kit", "shaker", 0, 0.2, 70, 120, 40)
                  + part("kit", 110, "snare", at=0.22) + part("timpani", 104, "D3", at=0.22, hold=6)),
    # Shanghai
    "PaperSound": (0.5, -25, roll("kit", "shaker", 0, 0.3, 60, 110, 30) + part("pizz", 70, "A5", at=0.3)),
    "ShanghaiSound": (2.7, -15, part("xylo", 100, "A5+D6 A5+D6 A5+D6 A5+D6 F#5+B5:2 F#5+B5:2 E5+A5:2 E5+A5:2", 0.09)
                      + part("pizz", 96, "D4:4 B3:4 A3:4", 0.09) + part("kit", 100, "crash", at=1.1, hold=16)
                      + part("timpani", 108, "D3", at=1.1, hold=12) + part("brass", 104, "A4+D5+F#5+A5", at=1.1, hold=11)
                      + part("glock", 84, "D6 E6 F#6 A6 B6 D7", 0.06, at=1.1, hold=8)),
    # Target: a shot, and the plate that rings
    "TargetShot": (0.8, -18, part("kit", 118, "snare+clap") + part("timpani", 84, "D3") + part("glock", 92, "A6+D7", at=STROKE, hold=6)),
    # Over
    "OverCheer": (0.8, -21, part("musicbox", 100, "F#5 A5 D6+F#6", 0.08, hold=4, swell=6)),
    "OverTopple": (1.1, -19, part("block", 112, "A5 E5 F#5 D5 E5 A4 B4 D4", 0.07, hold=2, swell=-4)
                   + part("pizz", 96, "A4 F#4 D4", 0.16) + part("kit", 96, "clap", at=0.6)),
    # Random Checkout: the machine pays out
    "CheckoutSound": (1.8, -17, part("glock", 88, "D6 F#6 A6 D7 " * 3, 0.08, hold=3, swell=1)
                      + part("celesta", 100, "D6+F#6+A6", at=0.96, hold=8)),
    # Bob's 27: through the paper
    "BobHit": (0.7, -18, part("kit", 104, "stick+snare") + dart("D5 A5")),
    "BobSlide": (0.6, -27, roll("kit", "shaker", 0, 0.4, 60, 100, 25) + part("muted", 70, "A4 D4", 0.2)),
    # Shoot Out
    "ShootOutSingle": (0.8, -20, block("D5")),
    "ShootOutDouble": (0.8, -19, block("D5 A5")),
    "ShootOutTriple": (0.8, -18, block("D5 A5 D6")),
}
