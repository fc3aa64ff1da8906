/*
 * Lets a style be tried as pages: award films, hit effects, or a background film that has no
 * pages. Try stops the former trial, counts the pages and shows the first. An effect repeats in a
 * coroutine until another page or Stop ends it.
 */
#include "profile/store/StyleTrial.h"
#include <QFileInfo>
#include "board/input/KeyMapMGR.h"
#include "engine/Files.h"
#include "game/framework/records/Award.h"
#include "game/presentation/effects/HitEffectStyle.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserInfo.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

constexpr double effectSeconds = 2, betweenEffects = 0.3;

struct SampleDart {
  const char* name;
  const char* text;
};
// In the order of HitEffectSounds::Hit. Nobody chooses a style for its miss.
constexpr SampleDart sampleDarts[] = {{"S16", "S-16"}, {"D16", "D16"},   {"T19", "T19"},
                                      {"T20", "T20"},  {"SB", "S-BULL"}, {"DB", "D-BULL"}};

const KeyMap& KeyOf(int kind) { return *KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(sampleDarts[kind].name)); }

}  // namespace

void StyleTrial::Try(const PlayerStoreItem& item) {
  using enum AssetContentType;
  Stop();
  style = item.name;
  // The page is used as an index into awardKinds, so the kinds with a film must stand first there.
  if (item.contentType == Player_Animation) pageCount = int(std::ranges::count(awardKinds, true, &AwardKind::hasFilm));
  if (item.contentType == Player_Effect) ReadHits();
  // The page count stays 0 here, so ShowPage below returns and leaves this film running.
  if (item.contentType == Player_Background && UpdateList::IsContentName(item.demo_fileName))
    PlayVideo(Files::Path(item.demo_fileName), 0);
  ShowPage(0);
}

void StyleTrial::Stop() {
  StopAllSteps();
  film->Stop();
  effect = QVariantList();
  isEffect = false;
  pageCount = 0;
  pageName = QString();
}

// Darts that look the same share a page.
void StyleTrial::ReadHits() {
  const BundlePtr bundle = AssetBundleMGR::EffectOf(style);
  // A reference into the map: a new bundle's empty entry is filled in place, so each bundle is
  // read once.
  HitEffectStyle*& read = hitStyles[bundle];
  if (!read) read = new HitEffectStyle(bundle, this);
  hitStyle = read;
  hits.clear();
  // If S16 and D16 share an animation, only S16 gets a page. Darts without one get none.
  for (int kind = 0; kind < HitEffectSounds::Count; ++kind)
    if (EffectAnimation* animation = read->AnimationOf(KeyOf(kind));
        animation && !std::ranges::count(hits, animation, &Hit::animation))
      hits.push_back({kind, animation});
  pageCount = int(hits.size());
  isEffect = !hits.empty();
}

void StyleTrial::ShowPage(int wanted) {
  if (pageCount == 0) return;
  // Wraps at both ends: with 6 pages, -1 gives 5 and 6 gives 0.
  page = (wanted + pageCount) % pageCount;
  if (isEffect) {
    const Hit& hit = hits[page];
    // Otherwise the former page's loop would go on writing effect beside the new one.
    StopAllSteps();
    effect = QVariantList();
    pageName = sampleDarts[hit.kind].text;
    hitNumber = KeyOf(hit.kind).number;
    GlobalPlaySoundsSystem::PlayOneShot(hitStyle->sounds.clips[hit.kind]);
    StartSteps("RepeatEffect", RepeatEffect(hit.animation));
  } else {
    // A user made only to find out where the style's film lies.
    UserInfo wearer;
    wearer.SetInGameAnimation(style);
    pageName = awardKinds[page].name;
    PlayVideo(wearer.getAnimationURL(pageName.value() + ".mp4"), GlobalPlaySoundsSystem::EffectVolume());
  }
}

void StyleTrial::PlayVideo(const QString& path, double volume) {
  // Stopped before the check, so that a missing file doesn't leave the former film running.
  film->Stop();
  if (!QFileInfo::exists(path)) return;
  film->SetSource(path);
  film->SetVolume(volume);
  film->Play();
}

Steps StyleTrial::RepeatEffect(EffectAnimation* animation) {
  // Has no end of its own and relies on StopAllSteps. A round takes 2.3 seconds; the empty gap
  // makes the same animation a new value each time.
  for (;;) {
    effect = {QVariant::fromValue(animation)};
    co_await Seconds{effectSeconds};
    effect = QVariantList();
    co_await Seconds{betweenEffects};
  }
}
