/*
 * Encodes pairs of characters for the row of slots and either writes a frame at once or adds its
 * body to the pool, which EndPool and EndPoolOld turn into frames and send.
 */
#include "gamebox/NewGameBox.h"
#include "engine/bluetooth/BLEController.h"

static void Write(const QByteArray& frame) { BLEController::Inst()->Controller().SendData(frame); }

std::optional<quint8> NewGameBox::MapAlphaNumberValue(QChar character) {
  return character == u'-' ? std::nullopt : GameBox::MapAlphaNumberValue(character);
}

void NewGameBox::SetScoreType(GameBox::Send send, int index, QChar cLeft, QChar cRight) {
  if (index < 1 || index > GameBox::slotCount) return;
  const auto left = MapAlphaNumberValue(cLeft), right = MapAlphaNumberValue(cRight);
  // One unknown character, a minus among them, stops the whole pair.
  if (!left || !right) return qWarning("The Dadu Dod has no such character");
  const QByteArray body = GameBox::ScoreTypeBody(index, *left, *right);
  send == GameBox::Send::Pooled ? AddToPool(body) : Write(GameBox::PlainFrames({body}).first());
}

void NewGameBox::EndPool(double sec) { StartSteps("EndPoolBySec", EndPoolBySec(GameBox::PlainFrames(pool), sec)); }

void NewGameBox::EndPoolOld() { std::ranges::for_each(GameBox::PlainFrames(pool), Write); }

// The frames are a copy, so a BeginPool during the pauses doesn't change what is still to be sent.
Steps NewGameBox::EndPoolBySec(QByteArrayList frames, double sec) {
  co_await EndOfFrame();
  for (const QByteArray& frame : frames) {
    Write(frame);
    co_await Seconds{sec};
  }
}
