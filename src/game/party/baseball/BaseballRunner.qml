import QtQuick
import Darts.Game

// A runner on the lamp's face. His legs follow from his place; on a base he stands, at home he is gone.
Ballplayer {
  id: runner
  property real place  // 0 at home, 1 to 3 on the bases, 4 home again
  readonly property var bases: [[0.5, 0.87], [0.87, 0.47], [0.5, 0.135], [0.13, 0.47], [0.5, 0.87]]
  readonly property int from: Math.min(3, Math.floor(place))
  readonly property real share: place - from
  visible: place > 0 && place < 4
  x: parent.width * along(0)
  y: parent.height * along(1)
  size: 0.24 * parent.height
  scale: 1 - 0.2 * Math.max(0, 1 - Math.abs(place - 2))  // second base is far away
  mirrored: from === 1 || from === 2
  stride: 2 * share
  states: State {
    when: runner.share === 0
    PropertyChanges {
      runner.lean: 8
      runner.legs: [-20, 6, 34, -30]
      runner.arms: [-50, 70, 24, 70]
    }
  }

  // He runs in a bow, clear of the score.
  function along(axis: int): real {
    return 0.5 + (bases[from][axis] + (bases[from + 1][axis] - bases[from][axis]) * share - 0.5) * (1 + 0.3 * Math.sin(Math.PI * share));
  }
}
