import QtQuick
import Darts.Game

// Casino without the count of posts, and with less show.
Casino {
  isPlain: true
}
