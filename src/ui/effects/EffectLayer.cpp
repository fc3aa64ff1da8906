/*
 * Turns one JSON object into a layer whose five tracks can be asked for their value at a moment.
 * The constructor leaves each track sorted and with at least one key, and At and Length rely on
 * both. Pictures and clips come from the bundle when they are first asked for, and are then kept
 * by name.
 */
#include "ui/effects/EffectLayer.h"
#include <QJsonArray>
#include <algorithm>
#include <cmath>
#include "ui/effects/LayerFormat.h"

// In the order of EffectLayer::Kind, whose values index it.
constexpr std::array kindNames{"picture", "text", "clip"};

static double Extent(const QJsonObject& data, const LayerFormat::Number& number) {
  return data[number.name].toDouble(number.usual);
}

// kind is declared before content, which needs it. With both a text and a clip given the text
// wins; with neither it is a picture.
EffectLayer::EffectLayer(const QJsonObject& data, BundlePtr files, QObject* parent)
    : QObject(parent),
      kind(data.contains(kindNames[Text])   ? Text
           : data.contains(kindNames[Clip]) ? Clip
                                            : Picture),
      bundle(std::move(files)),
      content(data[kindNames[kind]].toString()),
      color(data["color"].toString("white")),
      width(Extent(data, LayerFormat::width)),
      height(Extent(data, LayerFormat::height)) {
  for (size_t track = 0; track < tracks.size(); ++track) {
    const QJsonValue given = data[LayerFormat::tracks[track].name];
    std::vector<Key>& keys = tracks[track];
    for (const QJsonValue key : given.toArray()) keys.push_back({key[0].toDouble(), key[1].toDouble()});
    // A plain number, a missing track or an empty array becomes one key at 0.
    if (keys.empty()) keys.push_back({0, given.toDouble(LayerFormat::tracks[track].usual)});
    // Stable, so that two keys at the same second keep their order and make a jump.
    std::ranges::stable_sort(keys, {}, &Key::seconds);
  }
}

QString EffectLayer::NameFor(int number) const { return QString(content).replace("{number}", QString::number(number)); }

QString EffectLayer::File(int number) {
  const QString name = NameFor(number);
  // A null answer is kept too, so the bundle is asked once for a name.
  if (kind == Clip && !clips.contains(name)) clips[name] = bundle->Clip(name);
  const auto clip = clips.value(name);
  return clip ? clip->fileName() : QString();
}

double EffectLayer::At(Track track, double seconds) const {
  const std::vector<Key>& keys = tracks.at(track);
  const auto next = std::ranges::upper_bound(keys, seconds, {}, &Key::seconds);
  if (next == keys.begin()) return next->value;
  const Key& last = *(next - 1);
  if (next == keys.end()) return last.value;
  // Keys (0, 0) and (2, 10) give 2.5 at 0.5. next is later than seconds and last is not, so the
  // divisor is above 0.
  return std::lerp(last.value, next->value, (seconds - last.seconds) / (next->seconds - last.seconds));
}

QUrl EffectLayer::Source(int number) {
  const QString name = NameFor(number);
  if (kind == Picture && !pictures.contains(name)) pictures[name] = bundle->Picture(name);
  const auto picture = pictures.value(name);
  return picture ? picture->Url() : QUrl();
}

QString EffectLayer::Words(const QString& hitText) const { return QString(content).replace("{hit}", hitText); }

double EffectLayer::Length() const {
  // A clip's own length isn't read, so it counts as the longest.
  double length = kind == Clip ? longest : 0;
  for (const std::vector<Key>& keys : tracks) length = std::max(length, keys.back().seconds);
  return std::min(length, longest);
}
