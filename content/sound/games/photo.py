"""The camera."""
from score import part

CLIPS = {  # seconds, LUFS, notes
    "CameraShutter": (0.4, -26, part("kit", 104, "stick shaker stick", 0.045, swell=-12)),  # it opens, and shuts
}
