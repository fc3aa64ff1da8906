#pragma once
#include <QJsonObject>
#include <array>

// The numbers that a layer of a style may hold. Styles come from outside, and a picture takes memory by its size.
namespace LayerFormat {

struct Number {
  const char* name;
  double usual;
  double least;
  double most;
};

inline constexpr Number width{"width", 1, 0, 4}, height{"height", 1, 0, 4};

// These may move. In the order of EffectLayer::Track.
inline constexpr std::array<Number, 5> tracks{
    {{"x", 0.5, -16, 16}, {"y", 0.5, -16, 16}, {"size", 1, 0, 16}, {"turn", 0, -36000, 36000}, {"opacity", 1, 0, 1}}};

bool IsSound(const QJsonObject& style);  // every list in it

}  // namespace LayerFormat
