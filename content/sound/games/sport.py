"""Basketball, Frisbee and the penalty shoot-out: sounds that tell the moment without a look."""
from score import part, roll

CLIPS = {  # seconds, LUFS, notes
    # 3, 2, 1, go, and the end of the time
    "CountSound": (0.4, -20, part("xylo", 96, "A5", hold=2) + part("rhodes", 84, "A5", hold=2)),
    "Whistle": (0.8, -19, roll("glock", "D7", 0, 0.4, 84, 100, 28) + roll("xylo", "A6", 0, 0.4, 70, 84, 28)),
    "Buzzer": (1.2, -16, part("trombone", 112, "D3+A3+D4", hold=8) + part("brass", 104, "D4+E4", hold=8)),
    # Frisbee: the launch, the gun, and a second later what came of it
    "FrisbeeShootSound": (0.7, -20, part("pizz", 104, "D4") + roll("kit", "shaker", 0, 0.35, 110, 70, 40)
                          + part("celesta", 76, "D5 E5 F#5 A5 B5 D6", 0.04, hold=2)),
    "FrisbeeGun": (0.7, -17, part("kit", 124, "snare+clap") + part("timpani", 104, "D2", hold=3)),
    "FrisbeeHit": (0.9, -19, part("glock", 88, "D6 A6 D7", 0.07, hold=6, swell=6)),
    "FrisbeeMiss": (0.7, -25, part("muted", 90, "A4 D4", 0.16, hold=2)),
    # Penalties: one swing of the wheel, the boot, and how it ends
    "SoccerWheel": (1.5, -30, part("block", 76, "A5 D5 D5 D5 D5 D5", 0.25)),
    "SoccerKick": (0.5, -19, part("kit", 120, "conga") + part("timpani", 100, "A2", hold=2)),
    "SoccerGoal": (2.2, -15, part("brass", 108, "A4+D5 A4+D5 D5+F#5+A5:9", 0.13, hold=0.9) + part("choir", 104, "D5+F#5+A5", hold=15)
                   + part("kit", 96, "crash", at=0.26, hold=16) + roll("kit", "clap", 0.3, 1.7, 84, 50, 12)),
    "SoccerSave": (1.6, -19, part("kit", 110, "clap") + part("trombone", 92, "A3 F#3 E3 D3:3", 0.2, at=0.15, hold=0.9)),
}
