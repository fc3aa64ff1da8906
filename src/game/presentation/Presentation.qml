import QtQuick
import Darts.Game.Presentation

// Sounds, hit effects and the light ring: they live as long as the app.
Item {
  SystemAudioTrackPlayer {
  }
  GlobalPlaySoundsSystem {
  }
  SystemSoundSource {
  }
  SoundServices {
  }
  ShowTipsHandler {
  }
  DemoDeviceMGR {
    id: ring
  }
  Loader {
    active: ring.isStartingApp
    sourceComponent: StartAppEffect {
    }
  }
}
