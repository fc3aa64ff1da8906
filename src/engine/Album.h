#pragma once
#include <QImage>
#include "engine/Script.h"

// The phone's gallery; on a desktop, a file dialog.
class Album : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void Open();

  static inline QString simulatedChoice;  // the file that the simulated phone gives; empty: its user cancels

signals:
  void picked(const QImage& picture);  // null when it can't be read

private slots:
  void OnAccepted();

private:
  void Read(const QString& path);

  QObject* dialog = nullptr;
};
