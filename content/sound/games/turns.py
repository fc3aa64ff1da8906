"""What every game may say between two turns."""
from score import part

CLIPS = {  # seconds, LUFS, notes
    "TooEarly": (0.3, -21, part("muted", 92, "A3 D3", 0.1, hold=1.2) + part("block", 84, "D4 D4", 0.1)),  # a dart that doesn't count yet
}
