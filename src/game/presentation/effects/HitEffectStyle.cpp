/*
 * Loads one animation for each kind of hit that the bundle has an array for, and picks among them
 * for a dart.
 */
#include "game/presentation/effects/HitEffectStyle.h"
#include "board/input/KeyMap.h"

// In the order of Kind, whose values index both this array and `animations`.
constexpr std::array kindNames{"segment", "miss", "singleBull", "doubleBull", "triple20", "single", "double", "triple"};

HitEffectStyle::HitEffectStyle(const BundlePtr& bundle, QObject* parent) : QObject(parent) {
  if (!bundle) return;
  for (size_t kind = 0; kind < kindNames.size(); ++kind)
    if (bundle->Value(kindNames[kind]).isArray()) animations[kind] = new EffectAnimation(bundle, kindNames[kind], this);
  sounds = HitEffectSounds(bundle->Value("sounds").toVariant().toStringList());
}

EffectAnimation* HitEffectStyle::AnimationOf(const KeyMap& dart) const {
  if (dart.isMiss()) return animations[Miss];
  if (!dart.isSegment()) return nullptr;
  if (dart.isBull()) return animations[dart.isSingleBull() ? SingleBull : DoubleBull];
  if (dart.location == LOCATION::NUMBER_20_TRIPLE && animations[Triple20]) return animations[Triple20];
  // A triple 19 takes "triple", or "segment" where the style has none. Bulls and misses have no
  // such fallback.
  EffectAnimation* ofRing = animations[dart.isTriple() ? Triple : dart.isDouble() ? Double : Single];
  return ofRing ? ofRing : animations[Segment];
}
