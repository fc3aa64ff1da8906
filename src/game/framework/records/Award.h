#pragma once
#include <QString>
#include <array>
#include <bitset>

// What a turn can earn, in the order of precedence: the first that holds gets its film.
enum class Award {
  ThreeInTheBlack,
  HatTrick,
  Ton80,
  ThreeInABed,
  HighTon,
  LowTon,
  WhiteHorse,
  Marks5,
  Marks6,
  Marks7,
  Marks8,
  Marks9,
};

struct AwardKind {
  Award award;
  const char* name;  // of its film, and in lists
  bool hasFilm;
};

inline constexpr std::array<AwardKind, 12> awardKinds = {{
    {Award::ThreeInTheBlack, "ThreeInTheBlack", true},
    {Award::HatTrick, "HatTrick", true},
    {Award::Ton80, "Ton80", true},
    {Award::ThreeInABed, "ThreeInABed", true},
    {Award::HighTon, "HighTon", true},
    {Award::LowTon, "LowTon", true},
    {Award::WhiteHorse, "WhiteHorse", true},
    {Award::Marks5, "5 Marks", false},
    {Award::Marks6, "6 Marks", false},
    {Award::Marks7, "7 Marks", false},
    {Award::Marks8, "8 Marks", false},
    {Award::Marks9, "9 Marks", false},
}};

// The awards that exist in a game.
class AwardSet {
public:
  static AwardSet All() { return AwardSet(~0u); }
  static AwardSet WithFilms() { return AwardSet((1u << int(Award::Marks5)) - 1); }

  bool Has(Award award) const { return bits[size_t(award)]; }
  void Set(Award award, bool isActive) { bits[size_t(award)] = isActive; }

private:
  explicit AwardSet(unsigned mask) : bits(mask) {}
  std::bitset<awardKinds.size()> bits;
};
