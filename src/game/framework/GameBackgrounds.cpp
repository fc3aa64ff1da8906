#include "game/framework/GameBackgrounds.h"
#include "engine/Files.h"
#include "shell/content/AssetBundleMGR.h"

QString GameBackgrounds::FilmOf(const QString& file) {
  const QString name = "Background/" + file;
  return !file.isEmpty() && Files::Exists(name) ? Files::Path(name) : QString();
}

EffectAnimation* GameBackgrounds::Of(const QString& inGameBackground) {
  const bool isPartners =
      !inGameBackground.compare("Brantmoor", Qt::CaseInsensitive);  // it belongs to the retailer's own edition
  const BundlePtr bundle = AssetBundleMGR::BackgroundOf(isPartners ? "Default" : inGameBackground);
  if (!bundle) {
    qWarning("Miss *.assetbundle");
    return nullptr;
  }
  std::unique_ptr<EffectAnimation>& background = read[bundle];
  if (!background) {
    background = std::make_unique<EffectAnimation>(bundle, "background", nullptr);
    background->ReadPictures();
  }
  return background->IsEmpty() ? nullptr : background.get();
}
