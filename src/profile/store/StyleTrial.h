#pragma once
#include "engine/Script.h"
#include "engine/media/VideoPlayer.h"
#include "players/PlayerStoreItem.h"
#include "ui/effects/EffectAnimation.h"

class HitEffectStyle;

// Shows a style as a game would: its films or the kinds of its hits, page by page, or a background's demo film.
class StyleTrial : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(VideoPlayer*, film) = nullptr;
  STATE(StyleTrial, int, pageCount);
  STATE(StyleTrial, QString, pageName);     // an award, or a dart
  STATE(StyleTrial, QVariantList, effect);  // its EffectAnimation, while that plays
  STATE(StyleTrial, int, hitNumber);
  STATE(StyleTrial, bool, isEffect);

public:
  void Try(const PlayerStoreItem& item);
  void Stop();

  Q_INVOKABLE void PressNext() { ShowPage(page + 1); }
  Q_INVOKABLE void PressPrevious() { ShowPage(page - 1); }

private:
  struct Hit {
    int kind;
    EffectAnimation* animation;
  };

  void ReadHits();
  void ShowPage(int wanted);
  void PlayVideo(const QString& path, double volume);
  Steps RepeatEffect(EffectAnimation* animation);

  QString style;
  int page = 0;
  std::vector<Hit> hits;
  HitEffectStyle* hitStyle = nullptr;
  std::map<BundlePtr, HitEffectStyle*> hitStyles;  // the screen may still draw one that was tried before
};
