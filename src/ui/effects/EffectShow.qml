pragma ComponentBehavior: Bound
import QtQuick
import Darts.Engine
import Darts.Ui

// Draws an effect that is given as data. It plays from its start whenever it is shown.
Item {
  id: show
  required property EffectAnimation animation
  property string hitText
  property int hitNumber
  property real seconds
  property bool sparesFoot  // the layers that stand in its lowest quarter are left out
  readonly property bool isMoving: visible && seconds < animation.length

  NumberAnimation on seconds {
    running: show.visible
    from: 0
    to: show.animation.length
    duration: 1000 * show.animation.length
  }

  Repeater {
    model: show.animation.layers
    Item {
      id: place
      required property EffectLayer modelData
      visible: !show.sparesFoot || modelData.At(EffectLayer.Y, 0) < 0.75
      x: show.width * modelData.At(EffectLayer.X, show.seconds) - width / 2
      y: show.height * modelData.At(EffectLayer.Y, show.seconds) - height / 2
      width: show.width * modelData.width
      height: show.height * modelData.height
      scale: modelData.At(EffectLayer.Size, show.seconds)
      rotation: modelData.At(EffectLayer.Turn, show.seconds)
      opacity: modelData.At(EffectLayer.Opacity, show.seconds)

      Repeater {
        model: place.modelData.kind === EffectLayer.Picture ? 1 : 0
        Image {
          width: place.width
          height: place.height
          sourceSize.width: width
          sourceSize.height: height
          source: width > 0 && height > 0 ? place.modelData.Source(show.hitNumber) : ""
        }
      }
      Repeater {
        model: place.modelData.kind === EffectLayer.Text ? 1 : 0
        Figures {
          objectName: "hitText"
          anchors.centerIn: parent
          text: place.modelData.Words(show.hitText)
          color: place.modelData.color
          size: place.height
          room: place.width
        }
      }
      Repeater {
        model: place.modelData.kind === EffectLayer.Clip && show.isMoving && place.modelData.File(show.hitNumber) ? [place.modelData.File(show.hitNumber)] : []
        VideoPicture {
          id: film
          required property string modelData
          width: place.width
          height: place.height
          player: video
          Component.onCompleted: video.Play()

          VideoPlayer {
            id: video
            source: film.modelData
            volume: 0
          }
        }
      }
    }
  }
}
