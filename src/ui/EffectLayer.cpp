/*
 * Reads one layer of an effect from JSON and tells how it stands at a given second and what it
 * shows. The constructor makes each track a sorted list of at least one key, and both At and
 * Length rely on that. Source builds on File, whose result is empty unless the name is plain and
 * the file exists.
 */
#include "ui/EffectLayer.h"
#include <QJsonArray>
#include <algorithm>
#include <cmath>

namespace {

struct TrackName {
  const char* name;
  double resting;
};

constexpr std::array kindNames{"picture", "text", "clip"};
// In the order of Track, since the constructor finds a track's name and resting value by its
// index.
constexpr std::array<TrackName, 5> trackNames{{{"x", 0.5}, {"y", 0.5}, {"size", 1}, {"turn", 0}, {"opacity", 1}}};
constexpr double largestLayer = 4;  // a picture takes memory by its size

double Extent(const QJsonValue& value) { return std::clamp(value.toDouble(1), 0.0, largestLayer); }

}  // namespace

// kind is declared before content, so it is already set when it picks the entry that content is
// read from.
EffectLayer::EffectLayer(const QJsonObject& data, const QDir& styleFolder, QObject* parent)
    : QObject(parent),
      kind(data.contains(kindNames[Text])   ? Text
           : data.contains(kindNames[Clip]) ? Clip
                                            : Picture),
      folder(styleFolder),
      content(data[kindNames[kind]].toString()),
      color(data["color"].toString("white")),
      width(Extent(data["width"])),
      height(Extent(data["height"])) {
  for (size_t track = 0; track < tracks.size(); ++track) {
    const QJsonValue given = data[trackNames[track].name];
    std::vector<Key>& keys = tracks[track];
    for (const QJsonValue key : given.toArray()) keys.push_back({key[0].toDouble(), key[1].toDouble()});
    // A plain number instead of an array holds for the whole effect.
    if (keys.empty()) keys.push_back({0, given.toDouble(trackNames[track].resting)});
    // Keys of the same second keep their order, so the value jumps there to that of the last one.
    std::ranges::stable_sort(keys, {}, &Key::seconds);
  }
}

// A style can only name a file in its own folder.
QString EffectLayer::File(int number) const {
  const QString name = QString(content).replace("{number}", QString::number(number));
  const bool isPlainName =
      !name.isEmpty() && !name.startsWith(u'.') && !name.contains(u'/') && !name.contains(u'\\') && !name.contains(u':');
  return isPlainName && folder.exists(name) ? folder.filePath(name) : QString();
}

double EffectLayer::At(Track track, double seconds) const {
  const std::vector<Key>& keys = tracks.at(track);
  // next is strictly later than seconds, so the division below never meets zero. With keys 0.5 at
  // 0 s and 1 at 2 s, second 1 gives 0.75.
  const auto next = std::ranges::upper_bound(keys, seconds, {}, &Key::seconds);
  if (next == keys.begin()) return next->value;
  const Key& last = *(next - 1);
  if (next == keys.end()) return last.value;
  return std::lerp(last.value, next->value, (seconds - last.seconds) / (next->seconds - last.seconds));
}

QUrl EffectLayer::Source(int number) const {
  const QString file = File(number);
  // A path in Qt's resources begins with a colon: :/a.png becomes qrc:/a.png.
  return file.startsWith(u':') ? QUrl("qrc" + file) : QUrl::fromLocalFile(file);
}

QString EffectLayer::Words(const QString& hitText) const { return QString(content).replace("{hit}", hitText); }

double EffectLayer::Length() const {
  double length = 0;
  for (const std::vector<Key>& keys : tracks) length = std::max(length, keys.back().seconds);
  return length;
}
