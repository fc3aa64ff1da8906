#pragma once
#include "engine/Script.h"

// Starts an animation some time after its screen has.
class AnimationPlayController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QObject*, aniObj) = nullptr;
  FIELD(double, delaytime) = 3;

protected:
  void Start() override {
    CallLater("Play", delaytime, [animation = Ref<QObject>(aniObj)] {
      if (animation) animation->setProperty("running", true);
    });
  }
};
