#pragma once
#include <QVariantList>
#include <array>

namespace Drink {

using Cups = std::array<int, 4>;  // all that each side has had, three to a beer

QVariantList Sides(const Cups& cups);  // as DrinkStrip.qml takes them
void RankByCups(const Cups& cups);     // gives the game's records their scores; who drank least comes first

}  // namespace Drink
