#pragma once
#include <QObject>
#include <QPointer>

// Frees an object as deleteLater does, but knows while it is at it.
class Reaper : public QObject {
public:
  static void FreeLater(QObject* object) { (new Reaper(object))->deleteLater(); }
  static bool IsAtWork() { return atWork > 0; }

  ~Reaper() override {
    ++atWork;
    delete doomed;
    --atWork;
  }

private:
  explicit Reaper(QObject* object) : doomed(object) {}

  static inline int atWork = 0;
  QPointer<QObject> doomed;
};
