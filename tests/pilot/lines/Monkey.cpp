#include "engine/Random.h"
#include "engine/Scenes.h"
#include "pilot/ErrorLog.h"
#include "pilot/Items.h"
#include "pilot/PilotLine.h"

namespace {

constexpr int pressWeight = 60;
constexpr int movesUntilSuspicious = 40;
constexpr double longestPatience = 120;
constexpr int movesTold = 12;

template <class T, size_t count>
T OneOf(const T (&choices)[count]) {
  return choices[Random::Below(count)];
}

const PilotMove ownMoves[] = {
    {15,
     [] {
       return QString("wait ") + OneOf({"0.05", "0.2", "0.5", "1", "3", "10"});
     }},
    {5,
     [] {
       return QString("key ") + OneOf({"escape", "escape", "return", "tab", "space", "backspace", "left", "down"});
     }},
    {2,
     [] {
       return QString("type ") + OneOf({"7", "180", "Jörg", "<b>%1{0}", "ダーツ🎯", "a name that is far too long for any card"});
     }},
    {1,
     [] {
       return QString("size ") + OneOf({"1920x1080", "1920x1080", "1080x1920", "1024x768", "2520x1080"});
     }},
};

bool TakesPresses(const QQuickItem* item) {
  if (!item->isEnabled() || item->size().isEmpty()) return false;
  // Texts accept presses for their links.
  if (item->acceptedMouseButtons().testFlag(Qt::LeftButton) && !item->inherits("QQuickText")) return true;
  return std::ranges::any_of(item->children(), [](QObject* child) { return child->inherits("QQuickPointerHandler"); });
}

QList<Ref<QQuickItem>> Targets() {
  QList<Ref<QQuickItem>> targets;
  for (QQuickItem* item : Items::ShownIn(Scenes::Get().Root()))
    if (TakesPresses(item)) targets << item;
  Random::Shuffle(targets);
  return targets;
}

// Which screen is up, whatever its texts and values are at the moment.
size_t Screen() {
  size_t screen = qHash(Scenes::Get().Loaded());
  for (QQuickItem* item : Items::ShownIn(Scenes::Get().Root()))
    if (!item->objectName().isEmpty() || TakesPresses(item)) screen = qHashMulti(screen, item);
  return screen;
}

// In the order of their weights: the order of the files that they stand in is the linker's choice.
QString DrawLine() {
  auto moves = PilotMove::All();
  std::ranges::stable_sort(moves, {}, &PilotMove::weight);
  int total = pressWeight;
  for (auto* move : moves) total += move->weight;
  int lot = Random::Below(total);
  for (auto* move : moves)
    if ((lot -= move->weight) < 0) return move->draw();
  return {};
}

class Monkey {
public:
  explicit Monkey(Pilot& driver) : pilot(driver) {}

  void Run(int presses) {
    const QSize size = Scenes::Get().Root()->size().toSize();
    while (presses > 0) {
      const QString line = DrawLine();
      if (line.isEmpty()) {
        PressAnything();
        --presses;
      } else {
        moves << line;
        pilot.Do(line);
      }
      if (const QStringList errors = ErrorLog::Errors(); !errors.isEmpty()) Fail("the app has logged an error: " + errors[0]);
      if (const QString text = Items::Nonsense(); !text.isEmpty()) Fail("the screen says \"" + text + '"');
      CheckForWayOut();
    }
    pilot.Resize(size);
  }

private:
  [[noreturn]] void Fail(const QString& what) const {
    Pilot::Fail(what + "\n  in " + Scenes::Get().Loaded().join(", ") + "\n  after " +
                moves.mid(std::max<qsizetype>(0, moves.size() - movesTold)).join(", "));
  }

  bool Press(QQuickItem* target) {
    if (!Items::IsShown(target)) return false;
    const QQuickItem* named = target;
    while (named->objectName().isEmpty() && named->parentItem()) named = named->parentItem();
    const QString name = named->objectName();
    if (!pilot.TryTap(target)) return false;
    moves << "tap " + name;
    return true;
  }

  void PressAnything() {
    if (std::ranges::none_of(Targets(), [this](QQuickItem* target) { return Press(target); })) pilot.Wait(0.5);
  }

  void CheckForWayOut() {
    const size_t now = Screen();
    unchangedMoves = std::exchange(screen, now) == now ? unchangedMoves + 1 : 0;
    if (unchangedMoves < movesUntilSuspicious) return;
    unchangedMoves = 0;
    if (!FindsWayOut()) Fail("the screen has no way out:\n" + Items::Tree(Scenes::Get().Root()));
  }

  bool FindsWayOut() {
    if (std::ranges::any_of(PilotWayOut::All(), [](auto* way) { return way->isOpen(); })) return true;
    auto hasLeft = [this] { return Screen() != screen; };
    for (QQuickItem* target : Targets())
      if (Press(target) && pilot.WaitFor(hasLeft, 1)) return true;
    pilot.Key(Qt::Key_Escape);
    return pilot.WaitFor(hasLeft, longestPatience);
  }

  Pilot& pilot;
  QStringList moves;
  size_t screen = 0;
  int unchangedMoves = 0;
};

const PilotLine line("monkey", [](Pilot& pilot, const PilotWords& words) { Monkey(pilot).Run(words.Number(0)); });

}  // namespace
