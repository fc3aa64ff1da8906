#pragma once
#include "engine/Fields.h"
#include "engine/media/PictureView.h"

// What the screen shows of one player's camera. The item that shows it takes its objectName.
class LiveSeat : public PictureFeed {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a panel of live pictures has four")

  STATE(LiveSeat, QString, name);  // empty: nobody has this seat
  STATE(LiveSeat, bool, noSignal);
  STATE(LiveSeat, bool, isRelayed);  // one's own pictures need the relay
  STATE(LiveSeat, bool, isChosen);   // its two buttons are shown
  STATE(LiveSeat, bool, isUpsideDown);
  STATE(LiveSeat, bool, isMirrored);
  STATE(LiveSeat, QString, pictureSize);  // for developers

signals:
  void tapped();
  void upReverseAsked();
  void leftReverseAsked();
};
