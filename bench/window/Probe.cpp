// Loaded into a finished program with LD_PRELOAD, this uses its window as a finger would, and prints "name=figure" lines.
// DARTS_PROBE names the tour. The program fails when the tour gets stuck or an error is logged.
#include <sys/resource.h>
#include <QDirIterator>
#include <QGuiApplication>
#include <QQmlContext>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>
#include <atomic>
#include <cstdio>
#include <ctime>
#include "pilot/ErrorLog.h"

namespace {

constexpr int films = 10;
constexpr double patienceMillis = 180'000;

double Millis(clockid_t clock = CLOCK_MONOTONIC) {
  timespec time;
  clock_gettime(clock, &time);
  return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
}

QString ReadText(const QString& path) {
  QFile file(path);
  return file.open(QFile::ReadOnly) ? file.readAll() : QString();
}

double Megabytes() { return ReadText("/proc/self/status").section("VmRSS:", 1).section("kB", 0, 0).toDouble() / 1024; }

double FilmThreadMillis() {
  for (QDirIterator threads("/proc/self/task"); threads.hasNext();)
    if (const QString thread = threads.next(); ReadText(thread + "/comm") == "films\n")
      return ReadText(thread + "/schedstat").section(' ', 0, 0).toDouble() / 1e6;
  return 0;
}

long WakeUps(int who) {
  rusage usage;
  getrusage(who, &usage);
  return usage.ru_nvcsw;
}

void Print(const QString& what, double value) {
  std::printf("%s=%f\n", qPrintable(what), value);
  std::fflush(stdout);
}

[[noreturn]] void Fail(const QString& why) {
  std::fprintf(stderr, "%s\n", qPrintable(why));
  std::_Exit(1);
}

QQuickItem* FindShown(QQuickItem* item, const QString& name) {
  if (!item->isVisible() || item->opacity() == 0) return nullptr;
  const QQmlContext* context = qmlContext(item);
  if (item->objectName() == name || (context && context->nameForObject(item) == name)) return item;
  const QList<QQuickItem*> children = item->childItems();
  for (auto child = children.rbegin(); child != children.rend(); ++child)
    if (QQuickItem* found = FindShown(*child, name)) return found;
  return nullptr;
}

void Rest(int millis) {
  QEventLoop loop;
  QTimer::singleShot(millis, Qt::PreciseTimer, &loop, &QEventLoop::quit);
  loop.exec();
}

// While it lives, notes the longest that the app's thread is away from its events: by the clock, and at work.
class LongestFrame {
public:
  explicit LongestFrame(const QString& when) : name(when) {
    beat.setTimerType(Qt::PreciseTimer);
    beat.callOnTimeout([this] { Note(); });
    beat.start(1);
  }
  ~LongestFrame() {
    Note();
    Print(name, longest);
    Print(name + " processor", longestWork);
  }

private:
  void Note() {
    const double now = Millis(), worked = Millis(CLOCK_THREAD_CPUTIME_ID);
    longest = std::max(longest, now - std::exchange(last, now));
    longestWork = std::max(longestWork, worked - std::exchange(lastWorked, worked));
  }

  QString name;
  QTimer beat;
  double last = Millis(), lastWorked = Millis(CLOCK_THREAD_CPUTIME_ID);
  double longest = 0, longestWork = 0;
};

class Probe : public QObject {
public:
  Probe() : QObject(qApp) {
    ErrorLog::Install();
    qApp->installEventFilter(this);
  }

private:
  bool eventFilter(QObject* object, QEvent* event) override {
    if (event->type() != QEvent::Show || !(window = qobject_cast<QQuickWindow*>(object))) return false;
    qApp->removeEventFilter(this);
    connect(window, &QQuickWindow::frameSwapped, this, &Probe::CountFrame, Qt::DirectConnection);
    QTimer::singleShot(0, this, &Probe::Tour);
    return false;
  }

  void CountFrame() {
    if (frames++ > 0) return;
    Print("first picture", Millis());
    if (qEnvironmentVariable("DARTS_PROBE") == "picture") std::_Exit(0);
  }

  void Tour() {
    const QString tour = qEnvironmentVariable("DARTS_PROBE");
    if (tour != "bare") Await("home");
    Rest(3000);
    if (frames == 0) Fail("Nothing was drawn");
    if (tour != "bare" && FilmThreadMillis() == 0) Fail("The start film wasn't opened");
    Print("memory at home", Megabytes());
    if (tour != "start") StillScreen();
    if (tour == "evening") Evening();
    if (const QStringList lost = ErrorLog::Lines().filter("can't be played"); !lost.isEmpty()) Fail(lost[0]);
    QCoreApplication::exit(!ErrorLog::Errors().isEmpty());
  }

  void StillScreen() {
    const int framesBefore = frames;
    const long own = WakeUps(RUSAGE_THREAD), all = WakeUps(RUSAGE_SELF);
    const double millis = Millis(CLOCK_PROCESS_CPUTIME_ID);
    Rest(2000);
    Print("still wake-ups", WakeUps(RUSAGE_THREAD) - own - 1);  // one ends the rest
    Print("still wake-ups of all", WakeUps(RUSAGE_SELF) - all - 1);
    Print("still processor", Millis(CLOCK_PROCESS_CPUTIME_ID) - millis);
    Print("still frames", frames - framesBefore);
  }

  // A 501 for two by hand, in which the last dart of a Ton 80 is taken back and thrown again.
  void Evening() {
    ChangeScene("scoreBoard", "chooseGame");
    Tap("ZEROONE_501");
    ChangeScene("next", "playerSlots");
    ChangeScene("next", "throwOrder");
    ChangeScene("start", "touchBoard");
    Rest(5000);
    Print("memory in a 501", Megabytes());
    Throw();
    Throw();
    for (int film = 1; film <= films; ++film) {
      Film();
      if (film == films / 2) Print("memory after five films", Megabytes());
      Tap("undo");
      Rest(500);
    }
    Print("memory after ten films", Megabytes());
  }

  void ChangeScene(const QString& button, const QString& next) {
    const LongestFrame frame("scene change");
    Tap(button);
    Await(next);
    Rest(1000);
  }

  void Throw() {
    Rest(500);
    Tap("T20");
  }

  void Film() {
    Throw();
    {
      const LongestFrame frame("film's start");
      Await("awardFilm");
      Rest(500);
    }
    const double since = Millis(), decoding = FilmThreadMillis(), all = Millis(CLOCK_PROCESS_CPUTIME_ID);
    Rest(1500);
    Print("decoding", (FilmThreadMillis() - decoding) / (Millis() - since));
    Print("playing", (Millis(CLOCK_PROCESS_CPUTIME_ID) - all) / (Millis() - since));
    Print("memory while a film plays", Megabytes());
    const LongestFrame frame("film's end");
    Await("awardFilm", false);
    Rest(1000);
  }

  QQuickItem* Await(const QString& name, bool isShown = true) {
    for (const double end = Millis() + patienceMillis; Millis() < end && ErrorLog::Errors().isEmpty(); Rest(50))
      if (QQuickItem* item = FindShown(window->contentItem(), name); bool(item) == isShown) return item;
    Fail(name + (isShown ? " doesn't come" : " doesn't go"));
  }

  void Tap(const QString& name) {
    const QQuickItem* item = Await(name);
    const QPointF at = item->mapToScene(item->boundingRect().center());
    for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
      QMouseEvent event(type, at, at, at, Qt::LeftButton, type == QEvent::MouseButtonPress ? Qt::LeftButton : Qt::NoButton, {});
      event.setTimestamp(Millis());
      QCoreApplication::sendEvent(window, &event);
    }
  }

  QQuickWindow* window = nullptr;
  std::atomic<int> frames = 0;
};

void Attach() { new Probe; }

}  // namespace

Q_COREAPP_STARTUP_FUNCTION(Attach)
