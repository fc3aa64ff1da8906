/*
 * Holds a table of 01 games, each giving the rules, the starting points and one player's darts
 * with the points left and the outcome, so that tests can loop over the same expectations.
 */
#pragma once

// What darts do in a game of 01, on either game path.
struct ZeroOneCase {
  const char *in, *out, *bull;  // as the pilot's `game` line has them
  // Points at the start; a bust brings the player back to them.
  int score;
  const char* darts;
  int left;
  // Empty while the game goes on, otherwise "won" or "bust".
  const char* outcome;
};

// With 2550 a single bull is 25 and no double; with 5050 it is 50 and opens or finishes like one.
// Leaving 1 is a bust unless out is open.
inline constexpr ZeroOneCase zeroOneCases[] = {
    {"open", "open", "2550", 301, "T20 SB DB", 166, ""},     {"open", "open", "5050", 301, "T20 SB DB", 141, ""},
    {"open", "open", "2550", 40, "S20 S19 S1", 0, "won"},    {"open", "open", "2550", 40, "S20 S19", 1, ""},
    {"open", "open", "2550", 40, "S20 T7", 40, "bust"},      {"open", "double", "2550", 40, "S20 D10", 0, "won"},
    {"open", "double", "2550", 40, "S20 S20", 40, "bust"},   {"open", "double", "2550", 40, "S20 S19", 40, "bust"},
    {"open", "double", "2550", 40, "S20 S18", 2, ""},        {"open", "double", "2550", 60, "T20", 60, "bust"},
    {"open", "double", "2550", 25, "SB", 25, "bust"},        {"open", "double", "2550", 50, "DB", 0, "won"},
    {"open", "double", "5050", 50, "SB", 0, "won"},          {"open", "master", "2550", 60, "T20", 0, "won"},
    {"open", "master", "2550", 40, "D20", 0, "won"},         {"open", "master", "2550", 20, "S20", 20, "bust"},
    {"open", "master", "2550", 60, "D20 S19", 60, "bust"},   {"double", "open", "2550", 301, "T20 D20 S1", 260, ""},
    {"double", "open", "2550", 301, "SB DB", 251, ""},       {"double", "open", "5050", 301, "SB", 251, ""},
    {"double", "double", "5050", 50, "SB", 0, "won"},        {"double", "open", "2550", 20, "T20 S20", 20, ""},
    {"master", "open", "2550", 301, "S20 T20 S20", 221, ""},
};
