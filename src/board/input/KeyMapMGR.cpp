/*
 * Holds the one table that ties the fields and keys of the board to their codes, and answers
 * lookups in it. The table is built at the first call and never changes afterwards, so the
 * pointers handed out stay good. Key codes are looked up in two arrays of 256 slots, and a
 * location or a number with its ring leads straight to a row index; names, letters and pad codes
 * are searched row by row.
 */
#include "board/input/KeyMapMGR.h"
#include <array>
#include <vector>

namespace {

constexpr int rings = 4;
constexpr int bull = 25;

// Where each segment is wired in the board's matrix: inner single, outer single, double, triple.
constexpr quint8 matrixCodes[20][rings] = {
    {0x62, 0x60, 0x5f, 0x61},  // 1
    {0x1e, 0x1f, 0x18, 0x1d},  // 2
    {0x35, 0x36, 0x14, 0x34},  // 3
    {0x87, 0x91, 0x90, 0xb6},  // 4
    {0x10, 0x0d, 0x04, 0x11},  // 5
    {0x8a, 0x89, 0x06, 0x8b},  // 6
    {0x4f, 0x4c, 0x12, 0x50},  // 7
    {0x48, 0x38, 0x37, 0x3a},  // 8
    {0x1c, 0x1a, 0x19, 0x1b},  // 9
    {0x63, 0xe6, 0x07, 0x64},  // 10
    {0x33, 0x30, 0x2f, 0xe1},  // 11
    {0x0f, 0x0c, 0x0b, 0x0e},  // 12
    {0xb7, 0x94, 0x05, 0xe0},  // 13
    {0x23, 0x21, 0x20, 0x22},  // 14
    {0x56, 0x5e, 0x0a, 0x57},  // 15
    {0xe2, 0xe5, 0x49, 0x4d},  // 16
    {0x25, 0x26, 0x15, 0x24},  // 17
    {0x8c, 0x78, 0x67, 0x88},  // 18
    {0x47, 0x3d, 0x13, 0x44},  // 19
    {0x55, 0xe4, 0x51, 0x54},  // 20
};
// The decimal codes of the key-pad, in the same order.
constexpr quint8 padCodes[20][rings] = {
    {144, 152, 151, 153},  // 1
    {9, 8, 49, 54},        // 2
    {68, 55, 45, 75},      // 3
    {217, 212, 218, 162},  // 4
    {41, 38, 29, 42},      // 5
    {214, 216, 31, 213},   // 6
    {22, 112, 43, 21},     // 7
    {121, 76, 56, 131},    // 8
    {53, 51, 50, 52},      // 9
    {158, 58, 32, 73},     // 10
    {74, 72, 71, 59},      // 11
    {40, 37, 36, 39},      // 12
    {163, 211, 30, 113},   // 13
    {13, 11, 10, 12},      // 14
    {156, 150, 35, 157},   // 15
    {57, 60, 124, 123},    // 16
    {15, 16, 46, 14},      // 17
    {159, 86, 161, 215},   // 18
    {116, 134, 44, 141},   // 19
    {155, 114, 20, 154},   // 20
};
// Added to the number in packed decimal, which ends at 0x25 for the bull and so never touches
// these two upper bits: triple 20 is 0xc0 + 0x20 = 0xe0, hence "50e0".
constexpr quint8 ringCodes[rings] = {0x40, 0x00, 0x80, 0xc0};
constexpr char areaLetters[] = "IODT";

struct SpecialKey {
  KeyMap::Kind kind;
  const char* value;
  quint8 matrixCode;
  quint8 secondCode;
  const char* heronCode;
  const char* padCode;
};

constexpr SpecialKey specialKeys[] = {
    {KeyMap::Kind::Miss, "miss", 0x09, 0x00, "ZL", "34"}, {KeyMap::Kind::Back, "back", 0xe3, 0x7a, "ZX", "0"},
    {KeyMap::Kind::OK, "ok", 0x17, 0x77, "ZU", "48"},     {KeyMap::Kind::Stuck, "stuck", 0x3e, 0x3e, "ZV", "135"},
    {KeyMap::Kind::Coin, "coin", 0x39, 0x39, "", ""},
};

int PackedDecimal(int number) { return number / 10 * 16 + number % 10; }

// The ring gives A to D, the number A to T and the bull Z. Where both letters would be the same,
// the first becomes Z: the inner single 1 is "ZA", not "AA", while triple 20 is "DT".
QString HeronCode(int number, IArea ring) {
  const char ringLetter = char('A' + int(ring));
  const char numberLetter = number == bull ? 'Z' : char('A' + number - 1);
  return QString(QLatin1Char(ringLetter == numberLetter ? 'Z' : ringLetter)) + QLatin1Char(numberLetter);
}

// The rows stand in the order of LOCATION, the keys that are no darts after them.
struct Table {
  std::vector<KeyMap> rows;
  std::array<const KeyMap*, 256> byMatrixCode = {};
  std::array<const KeyMap*, 256> bySecondCode = {};

  Table() {
    // Both arrays point into the rows, so the vector must not reallocate while it grows: room for
    // all rows is taken first.
    rows.reserve(size_t(LOCATION::MISS) + std::size(specialKeys));
    // The rings run inside the numbers, the order on which Find counts. Rings 0 and 1 are the two
    // singles, so qMax lifts the inner one's multiplier from 0 to 1; 2 and 3 are their own
    // multipliers.
    for (int number = 1; number <= 20; ++number)
      for (int ring = 0; ring < rings; ++ring)
        Add(Segment(number, IArea(ring), qMax(1, ring), padCodes[number - 1][ring]), matrixCodes[number - 1][ring],
            ringCodes[ring] + PackedDecimal(number));
    // Unlike the numbers, the bull has its outer ring first. The order of these two lines decides
    // which LOCATION each one gets.
    Add(Segment(bull, IArea::OUT, 1, 47), 0x16, 0x25);
    Add(Segment(bull, IArea::IN, 2, 33), 0x08, 0xa5);
    for (const SpecialKey& key : specialKeys) Add(Special(key), key.matrixCode, key.secondCode);
  }

  static KeyMap Segment(int number, IArea ring, int multiplier, int padCode) {
    KeyMap row;
    row.value = QString::number(number);
    row.area = QLatin1Char(areaLetters[int(ring)]);
    row.name = QLatin1Char("SDT"[multiplier - 1]) + (number == bull ? "B" : row.value);
    row.heronCode = HeronCode(number, ring);
    row.padCode = QString::number(padCode);
    row.number = number;
    row.ring = ring;
    row.multiplier = multiplier;
    return row;
  }

  static KeyMap Special(const SpecialKey& key) {
    KeyMap row;
    row.kind = key.kind;
    row.value = row.area = key.value;
    row.name = row.value.toUpper();
    row.heronCode = key.heronCode;
    row.padCode = key.padCode;
    return row;
  }

  void Add(KeyMap row, int matrixCode, int secondCode) {
    row.key = QString::asprintf("%02xff", matrixCode);
    row.keyGB = QString::asprintf("50%02x", secondCode);
    // The count before appending is the row's own index. Rows from LOCATION::UNKNOW on share that
    // value and can't be found by location.
    row.location = LOCATION(qMin(int(rows.size()), int(LOCATION::UNKNOW)));
    byMatrixCode[matrixCode] = bySecondCode[secondCode] = &rows.emplace_back(std::move(row));
  }
};

const Table& TheTable() {
  static const Table table;
  return table;
}

// Negative unless the code is four lower-case hex digits.
int CodeNumber(QStringView code) {
  if (code.size() != 4) return -1;
  int number = 0;
  for (const QChar letter : code) {
    const char16_t c = letter.unicode();
    if ((c < '0' || c > '9') && (c < 'a' || c > 'f')) return -1;
    number = number * 16 + (c <= '9' ? c - '0' : c - 'a' + 10);
  }
  return number;
}

template <class Test>
const KeyMap* FirstRow(Test test) {
  const auto& rows = TheTable().rows;
  const auto found = std::ranges::find_if(rows, test);
  return found == rows.end() ? nullptr : &*found;
}

QString KeyOf(const KeyMap* row) { return row ? row->key : QString(); }

}  // namespace

std::span<const KeyMap> KeyMapMGR::Rows() { return TheTable().rows; }

const KeyMap* KeyMapMGR::GetKeyMapObjByKeyCode(QStringView keyCode) {
  const int code = CodeNumber(keyCode);
  if (code < 0) return nullptr;
  // The ending ff decides first, so "50ff" is triple 7 by its matrix code; no row has ff as its
  // second code. "54ff" and "50e0" both lead to triple 20, and an unused slot gives null.
  if ((code & 0xff) == 0xff) return TheTable().byMatrixCode[code >> 8];
  return code >> 8 == 0x50 ? TheTable().bySecondCode[code & 0xff] : nullptr;
}

const KeyMap* KeyMapMGR::Find(LOCATION location) {
  return location >= LOCATION{} && location < LOCATION::UNKNOW ? &TheTable().rows[int(location)] : nullptr;
}

const KeyMap* KeyMapMGR::Find(int number, IArea ring) {
  // Four rows for each number: triple 20 is 19 * 4 + 3 = 79, the last one before the bull.
  if (number >= 1 && number <= 20) return Find(LOCATION((number - 1) * rings + int(ring)));
  if (number != bull || ring > IArea::OUT) return nullptr;
  return Find(ring == IArea::IN ? LOCATION::NUMBER_25_DOUBLE : LOCATION::NUMBER_25_ONE);
}

const KeyMap* KeyMapMGR::FindMultiple(int number, int multiplier) {
  if (multiplier == 1) return Find(number, IArea::OUT);
  // The bull's double is its inner ring. 25 with multiplier 3 goes on to Find, which refuses
  // TRIPLE for the bull.
  if (multiplier == 2) return Find(number, number == bull ? IArea::IN : IArea::DOUBLE);
  return multiplier == 3 ? Find(number, IArea::TRIPLE) : nullptr;
}

QString KeyMapMGR::GetKeyCode(const QString& value, const QString& area) {
  return KeyOf(FirstRow([&](const KeyMap& row) { return row.value == value && row.area == area; }));
}

QString KeyMapMGR::KeyCodeOfName(const QString& name) {
  return KeyOf(FirstRow([&](const KeyMap& row) {
    const auto is = [&](const QString& own) { return own.compare(name, Qt::CaseInsensitive) == 0; };
    if (!row.isSingle() || row.isBull()) return is(row.name);
    // Both singles of 5 are named "S5", and the inner one stands first in the table: without the
    // test for OUT it would win.
    return is(row.area + row.value) || (row.ring == IArea::OUT && is(row.name));
  }));
}

QString KeyMapMGR::getTernKeyCodeFromHeronKeyCode(const QString& code) {
  // The coin has no letters, so an empty code would match its row. A real miss, "ZL", gives "09ff"
  // and not missGB, which lets a caller tell it from letters that are no key.
  const KeyMap* row = code.isEmpty() ? nullptr : FirstRow([&](const KeyMap& row) { return row.heronCode == code; });
  return row ? row->key : KeyCode::missGB;
}

const KeyMap* KeyMapMGR::FindByPadCode(const QString& code) {
  // Here too an empty code would find the coin.
  return code.isEmpty() ? nullptr : FirstRow([&](const KeyMap& row) { return row.padCode == code; });
}
