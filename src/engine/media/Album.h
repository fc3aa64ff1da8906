#pragma once
#include <QImage>
#include "engine/Script.h"

// The phone's gallery; on a desktop, a file dialog.
class Album : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(Album, bool, isOpen);

public:
  ~Album() override { Close(); }
  Q_INVOKABLE void Open();
  Q_INVOKABLE void Close();

  static inline QString simulatedChoice;  // the file that the simulated phone gives; empty: its user cancels

signals:
  void picked(const QImage& picture);  // null when it can't be read

private slots:
  void OnAccepted();
  void OnRejected() { isOpen = false; }

private:
  void Read(const QString& path);

  QObject* dialog = nullptr;
};
