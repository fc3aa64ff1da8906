#pragma once
#include <deque>
#include "engine/Script.h"

// The queue that every change of screen goes through, one at a time.
class SceneChangeCore : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SceneChangeCore);
  FIELD(QString, loadProcesser);  // the loading scene

public:
  // Unloads every scene but the reserved ones, then loads those named. A request like the last one is dropped.
  static void Load(const QStringList& sceneNames, const QStringList& reserveds, bool showLoadingScene);
  static void ForgetCurrent();  // so that the screen on display can be asked for again
  static bool IsIdle();

  QProperty<double> ProgressRate{0};

protected:
  void Wake() override;

private:
  struct ScenesStatus {
    QStringList loads;
    QStringList reserveds;
    bool showLoadingScene = false;

    bool operator==(const ScenesStatus& other) const { return loads == other.loads && reserveds == other.reserveds; }
  };

  bool KeepsOldPicture() const;
  void Next();
  Steps AsyncLoad(ScenesStatus status);
  QStringList ScenesToUnload(const ScenesStatus& status) const;

  std::deque<ScenesStatus> loadRequests;
  ScenesStatus currentStatus;
  bool isIdle = true;
  qint64 busySince = 0;
};
