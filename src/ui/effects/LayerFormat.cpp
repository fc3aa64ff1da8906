/*
 * Decides whether a style keeps to the limits on counts, text lengths and numbers. IsSound walks
 * the list of each member, IsLayer judges one entry of it, and IsTrack takes either a fixed number
 * or an array of keys.
 */
#include "ui/effects/LayerFormat.h"
#include <QJsonArray>
#include <algorithm>

namespace {

using LayerFormat::Number;

constexpr Number moment{"seconds", 0, 0, 3600};
constexpr qsizetype mostLayers = 64;
constexpr qsizetype longestText = 64;

template <class List, class Test>
bool All(const List& list, Test test) {
  return std::all_of(list.begin(), list.end(), test);
}

bool Fits(const QJsonValue& value, const Number& number) {
  return value.isDouble() && value.toDouble() >= number.least && value.toDouble() <= number.most;
}

// A missing number passes, since EffectLayer then takes the usual one; null or a string doesn't.
bool IsFixed(const QJsonValue& value, const Number& number) { return value.isUndefined() || Fits(value, number); }

bool IsTrack(const QJsonValue& value, const Number& number) {
  if (!value.isArray()) return IsFixed(value, number);
  // A key is exactly a moment and a value, as in [[0, 0.5], [2, 1]]. Their order is free, because
  // EffectLayer sorts them.
  return All(value.toArray(),
             [&](const QJsonValue& key) { return key.toArray().size() == 2 && Fits(key[0], moment) && Fits(key[1], number); });
}

bool IsLayer(const QJsonValue& layer) {
  using namespace LayerFormat;
  return layer.isObject() && layer["text"].toString().size() <= longestText && IsFixed(layer[width.name], width) &&
         IsFixed(layer[height.name], height) &&
         All(tracks, [&](const Number& track) { return IsTrack(layer[track.name], track); });
}

}  // namespace

bool LayerFormat::IsSound(const QJsonObject& style) {
  return All(style, [](const QJsonValue& member) {
    // toArray gives an empty list for a member that is something else, so lists alone are judged.
    const QJsonArray list = member.toArray();
    return list.size() <= mostLayers && All(list, [](const QJsonValue& entry) { return entry.isString() || IsLayer(entry); });
  });
}
