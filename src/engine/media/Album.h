#pragma once
#include <QImage>
#include "engine/Script.h"
#include "engine/media/Pictures.h"

// The phone's gallery; on a desktop, a file dialog. What is picked is read on another thread, upright and scaled down.
class Album : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(Album, bool, isOpen);
  STATE(Album, bool, isReading);

public:
  static constexpr int MaxSize = 2048;  // of a picture's longer side

  ~Album() override { Close(); }
  void Open();
  void Read(const QString& pathOrBase64);  // as if it had been picked
  void Close();                            // no signal follows

  static void WaitForReaders();           // for simulated time, in which reading takes none
  static inline QString simulatedChoice;  // the file that the simulated phone gives; empty: its user cancels

signals:
  void picked(const QImage& picture);
  void refused(PictureFault fault);  // what was picked can't be read
  void cancelled();

private slots:
  void OnAccepted();
  void OnRejected();

private:
  QObject* dialog = nullptr;
  int lastRead = 0;
};
